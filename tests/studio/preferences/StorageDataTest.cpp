/*
 * Tests the typed preferences, often made as short-lived objects over one key that meet again only
 * in the store. Values are written, saved at once or on Save(), and read back by new objects;
 * getters, setters and listeners can be hooked in between. The last test chooses a value by
 * platform.
 */
#include "studio/preferences/StorageData.h"

#include "engine/phone/DeviceStandIn.h"
#include "engine/preferences/Preferences.h"
#include "studio/preferences/PlatformType.h"
#include "tests/studio/RunsFixture.h"

namespace rooftop {

using StorageDataTest = RunsFixture;

TEST_F(StorageDataTest, EveryTypeSurvivesARestart)
{
	const DateTime date(2026, 12, 24, 18, 30, 0, DateTimeKind::Universal);
	EXPECT_TRUE(BoolStorageData("Sound", true, true).Value());
	EXPECT_EQ(IntStorageData("Level", 7, true).Value(), 7);
	EXPECT_EQ(FloatStorageData("Volume").Value(), 0);
	EXPECT_EQ(StringStorageData("Name", true, "Varu").Value(), "Varu");
	EXPECT_EQ(DateTimeStorageData("Date").Value(), DateTime());

	BoolStorageData("Sound").SetValue(true);
	IntStorageData("Level", 7, true).SetValue(8);
	FloatStorageData("Volume").SetValue(0.5f);
	StringStorageData("Name").SetValue("Korvex");
	DateTimeStorageData("Date").SetValue(date);
	Restart();

	EXPECT_EQ(Preferences::Current().Plain.GetInt("Sound"), 1);
	EXPECT_FALSE(Preferences::Current().Plain.Has("Level")) << "the others are encrypted";
	EXPECT_EQ(IntStorageData("Level", 7, true).Value(), 8);
	EXPECT_EQ(FloatStorageData("Volume").Value(), 0.5f);
	EXPECT_EQ(StringStorageData("Name").Value(), "Korvex");
	EXPECT_EQ(DateTimeStorageData("Date").Value(), date);

	// A stored number other than 0 and 1 still reads as true.
	Preferences::Current().Plain.SetInt("Sound", 5);
	EXPECT_TRUE(BoolStorageData("Sound").Value());
}

TEST_F(StorageDataTest, WithoutAutoSaveOnlySaveReachesTheStore)
{
	IntStorageData level("Level", 1, false);
	level.SetValue(2);
	EXPECT_FALSE(Preferences::Current().Encrypted.Has("Level"));
	level.Save();
	EXPECT_EQ(Preferences::Current().Encrypted.GetInt("Level"), 2);

	// This object never read the key and knows only its default 1, which must not replace the
	// stored 2.
	IntStorageData("Level", 1, false).Save();
	EXPECT_EQ(Preferences::Current().Encrypted.GetInt("Level"), 2) << "saving what nobody read loses nothing";
}

TEST_F(StorageDataTest, GettersHideTheValueAndListenersHearEveryWrite)
{
	IntStorageData level("Level", 1, true);
	std::string heard;
	Subscription first = level.RegisterSetValueCallback([&] { heard += "a"; });
	Subscription second = level.RegisterSetValueCallback([&] { heard += "b"; });
	EXPECT_EQ(heard, "aab") << "all listeners are called when one comes";
	// The setter is called with the current 1 as it registers, then at each write before the
	// listeners, even if the value stays the same: "1", "3ab", "3ab".
	Subscription setter = level.RegisterSetter([&](int value) { heard += std::to_string(value); });
	level.SetValue(3);
	level.SetValue(3);
	EXPECT_EQ(heard, "aab13ab3ab");

	{
		Subscription getter = level.RegisterGetter([] { return 10; });
		// The newest getter wins. The write of 4 is hidden but kept, and shows once both
		// subscriptions end with the block.
		Subscription last = level.RegisterGetter([] { return 20; });
		EXPECT_EQ(level.Value(), 20);
		level.SetValue(4);
		EXPECT_EQ(level.Value(), 20);
	}
	EXPECT_EQ(level.Value(), 4);
}

TEST_F(StorageDataTest, ThePlatformChoosesItsValue)
{
	const PlatformFloat size{.Android = 1, .Ios = 2, .Desktop = 3};
	EXPECT_EQ(size.Value(), 1);
	DeviceStandIn::Current().Told.Platform = Platform::Desktop;
	EXPECT_EQ(size.Value(), 3);
}

} // namespace rooftop
