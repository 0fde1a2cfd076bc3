public static class Vector2Extensions
{
    public static Vector2 FlipY(this Vector2 self) => new(self.x, -self.y);
}

public static class Vector3Extensions
{
    public static Vector3 FlipY(this Vector3 self) => new(self.x, -self.y, self.z);
    public static Vector3 SetX(this Vector3 self, float x) => new(x, self.y, self.z);
    public static Vector3 SetY(this Vector3 self, float y) => new(self.x, y, self.z);
    public static Vector3 SetZ(this Vector3 self, float z) => new(self.x, self.y, z);
}
