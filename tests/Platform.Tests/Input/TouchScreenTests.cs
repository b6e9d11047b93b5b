/*
 * Builds a small copy of the system's folder of input devices and asks TouchScreen whether one of
 * them is a touch screen. Devices are added one after another, so each answer depends on the last
 * ones connected.
 */
namespace Velmarin.Platform.Tests;

public sealed class TouchScreenTests
{
    [Fact]
    public void A_device_that_is_touched_where_the_picture_is_counts()
    {
        var folder = Directory.CreateTempSubdirectory("velmarin-test-");
        try
        {
            var (devices, real) = (folder.CreateSubdirectory("input"), folder.CreateSubdirectory("devices"));
            // A missing folder means no touch screen, not an error.
            Assert.False(TouchScreen.IsConnected(Path.Combine(folder.FullName, "none")));
            devices.CreateSubdirectory("mice"); // has no properties
            Connect("input3", "0\n");
            Connect("input4", "5\n"); // a touch pad
            Assert.False(TouchScreen.IsConnected(devices.FullName));
            // 5 is 4 + 1 and lacks the bit worth 2, which Linux sets for devices touched directly
            // on the picture.
            Connect("input5", "2\n");
            Assert.True(TouchScreen.IsConnected(devices.FullName));

            void Connect(string name, string properties)
            {
                var device = real.CreateSubdirectory(name);
                File.WriteAllText(Path.Combine(device.FullName, "properties"), properties);
                Directory.CreateSymbolicLink(Path.Combine(devices.FullName, name), device.FullName); // as the system does
            }
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
