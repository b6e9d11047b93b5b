namespace Velmarin.Platform;

/// <summary>A shader value's name, looked up once; a string converts to it.</summary>
public readonly record struct ShaderValue(int Id)
{
    public static implicit operator ShaderValue(string name) => FromName(name);
    public static ShaderValue FromName(string name) => throw new NotImplementedException();
}

/// <summary>A shader with values and keywords, shared by reference: a write is seen by all users.</summary>
public sealed class Material : IDestroyable, IDisposable
{
    public Material(string shader) => throw new NotImplementedException();
    public string Shader => throw new NotImplementedException();
    public Material Copy() => throw new NotImplementedException();
    public bool IsDestroyed => throw new NotImplementedException();
    public void Set(ShaderValue name, float value) => throw new NotImplementedException();
    public void Set(ShaderValue name, int value) => throw new NotImplementedException();
    public void Set(ShaderValue name, Vector4 value) => throw new NotImplementedException();
    public void Set(ShaderValue name, Rgba value) => throw new NotImplementedException();
    public void Set(ShaderValue name, Texture? value) => throw new NotImplementedException();
    public float GetFloat(ShaderValue name) => throw new NotImplementedException();
    public int GetInt(ShaderValue name) => throw new NotImplementedException();
    public Vector4 GetVector(ShaderValue name) => throw new NotImplementedException();
    public Rgba GetColor(ShaderValue name) => throw new NotImplementedException();
    public void SetOffset(ShaderValue texture, Vector2 offset) => throw new NotImplementedException();
    public void SetTiling(ShaderValue texture, Vector2 tiling) => throw new NotImplementedException();
    public void Keyword(string name, bool on) => throw new NotImplementedException();
    public bool HasKeyword(string name) => throw new NotImplementedException();
    public void Dispose() => throw new NotImplementedException();
}
