using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Velmarin.Platform;

/// <summary>Settings whose names and values can't be read in the file. They lie among the others, so deleting all settings takes them along.</summary>
public sealed class SecretSettings : IDisposable
{
    private const string Mark = "~"; // begins the key of each secret entry
    private const int NonceSize = 12, TagSize = 16;

    private readonly Storage storage;
    private readonly Settings settings;
    private readonly byte[] nameKey;
    private readonly AesGcm cipher;

    internal SecretSettings(Storage storage, Settings settings, byte[] secret)
    {
        (this.storage, this.settings) = (storage, settings);
        nameKey = HKDF.DeriveKey(HashAlgorithmName.SHA256, secret, 32, info: "names"u8.ToArray());
        cipher = new AesGcm(HKDF.DeriveKey(HashAlgorithmName.SHA256, secret, 32, info: "values"u8.ToArray()), TagSize);
    }

    private enum Kind : byte { Text = 1, Int = 2, Real = 3 }

    public string? Text(string key) => Open(key) is (Kind.Text, var bytes) ? Encoding.UTF8.GetString(bytes) : null;

    public long Int(string key, long otherwise = 0) =>
        Open(key) is (Kind.Int, { Length: 8 } bytes) ? BinaryPrimitives.ReadInt64LittleEndian(bytes) : otherwise;

    public double Real(string key, double otherwise = 0) => Open(key) switch
    {
        (Kind.Real, { Length: 8 } bytes) => BinaryPrimitives.ReadDoubleLittleEndian(bytes),
        (Kind.Int, { Length: 8 } bytes) => BinaryPrimitives.ReadInt64LittleEndian(bytes),
        _ => otherwise,
    };

    public void Set(string key, string value) => Put(key, Kind.Text, Encoding.UTF8.GetBytes(value));

    public void Set(string key, long value)
    {
        var bytes = new byte[8];
        BinaryPrimitives.WriteInt64LittleEndian(bytes, value);
        Put(key, Kind.Int, bytes);
    }

    public void Set(string key, double value)
    {
        var bytes = new byte[8];
        BinaryPrimitives.WriteDoubleLittleEndian(bytes, double.IsFinite(value) ? value : 0);
        Put(key, Kind.Real, bytes);
    }

    public bool Has(string key) => Open(key) is not null;

    public void Delete(string key) => settings.Delete(Hidden(key));

    /// <summary>Removes the secret settings alone.</summary>
    public void DeleteAll()
    {
        foreach (var key in settings.Keys.Where(key => key.StartsWith(Mark, StringComparison.Ordinal)).ToList())
            settings.Delete(key);
    }

    /// <summary>As <see cref="Settings.Load{T}"/>, but only a setting that can't be opened at all comes from the copy.</summary>
    public T? Load<T>(string key)
    {
        var text = Text(key);
        if (SavedJson.TryRead<T>(text, out var value))
            return value;

        Set(key + ".damaged", text!);
        if (storage.TryMend("secret setting", text!, copy: null, out value))
            Save(key, value);
        return value;
    }

    public void Save<T>(string key, T value) => Set(key, SavedJson.Write(value));

    /// <summary>Hides a text that is stored elsewhere. It opens again only under the same name, on the same device.</summary>
    public string Encrypt(string name, string text) => Hide(name, Kind.Text, Encoding.UTF8.GetBytes(text));

    /// <summary>None for a text that wasn't hidden here under this name.</summary>
    public string? Decrypt(string name, string hidden) => Reveal(name, hidden) is (Kind.Text, var bytes) ? Encoding.UTF8.GetString(bytes) : null;

    public void Dispose() => cipher.Dispose();

    private string Hidden(string key) => Mark + Convert.ToBase64String(HMACSHA256.HashData(nameKey, Encoding.UTF8.GetBytes(key)));

    private void Put(string key, Kind kind, byte[] value)
    {
        if (Open(key) is var (oldKind, old) && oldKind == kind && old.AsSpan().SequenceEqual(value))
            return;

        var hidden = Hidden(key);
        settings.Set(hidden, Hide(hidden, kind, value));
    }

    // Nonce, tag, then the hidden kind and value; the name is authenticated with them, so that no value can be moved to another one.
    private string Hide(string name, Kind kind, byte[] value)
    {
        var stored = new byte[NonceSize + TagSize + 1 + value.Length];
        RandomNumberGenerator.Fill(stored.AsSpan(0, NonceSize));
        cipher.Encrypt(stored.AsSpan(0, NonceSize), [(byte)kind, .. value], stored.AsSpan(NonceSize + TagSize), stored.AsSpan(NonceSize, TagSize), Encoding.UTF8.GetBytes(name));
        return Convert.ToBase64String(stored);
    }

    private (Kind Kind, byte[] Value)? Open(string key)
    {
        var hidden = Hidden(key);
        if (!settings.Has(hidden))
            return null;
        if (Reveal(hidden, settings.Text(hidden) ?? "") is { } found)
            return found;
        if (storage.ReadCopy(hidden) is not { } copy || Reveal(hidden, copy) is not { } older)
            return null;
        settings.Set(hidden, copy);
        storage.Found(Damage.Older);
        return older;
    }

    private (Kind Kind, byte[] Value)? Reveal(string name, string hidden)
    {
        try
        {
            var stored = Convert.FromBase64String(hidden);
            if (stored.Length <= NonceSize + TagSize)
                throw new CryptographicException("Too short");
            var plain = new byte[stored.Length - NonceSize - TagSize];
            cipher.Decrypt(stored.AsSpan(0, NonceSize), stored.AsSpan(NonceSize + TagSize), stored.AsSpan(NonceSize, TagSize), plain, Encoding.UTF8.GetBytes(name));
            return ((Kind)plain[0], plain[1..]);
        }
        catch (Exception error) when (error is CryptographicException or FormatException)
        {
            storage.Warn("A secret setting can't be opened");
            return null;
        }
    }
}
