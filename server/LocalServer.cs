namespace Server;
