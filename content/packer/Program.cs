Console.Error.WriteLine("pack: nothing to pack yet");
