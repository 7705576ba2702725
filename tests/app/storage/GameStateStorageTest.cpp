/*
 * Checks how the game state gets to the disk and back, what the device tells of itself, and how
 * documents are written for reading. A state must be created or found before it is read or saved;
 * Save only marks it, and the end of the frame writes it. The last two tests start the whole game
 * in a folder that is locked or whose key can't be opened, and look for the notice on the canvas.
 */
#include "app/storage/DeviceSettingsProvider.h"
#include "app/storage/GameStateStorage.h"
#include "app/storage/JsonSerializer.h"
#include "base/Log.h"
#include "engine/Engine.h"
#include "engine/canvas/Canvas.h"
#include "engine/phone/DeviceStandIn.h"
#include "engine/preferences/FolderLock.h"
#include "engine/scene/Scenes.h"
#include "metagame/rules/game/EntityCache.h"
#include "metagame/state/CampaignStatsState.h"
#include "metagame/state/PlayerState.h"
#include "tests/ErrorOf.h"
#include "tests/app/GameRuns.h"

using namespace rooftop;
using testing::HasSubstr;
using testing::Not;

namespace {

struct StorageTest : testing::Test
{
	void Begin() { Storage.Create(Make<GameState>()); }
	void Rename(const char* name) { Storage.Get().Player->Nickname = name; }

	// The order of the members matters: the storage is built from the three before it, and the
	// engine must be there before them all.
	rooftop::Engine Engine;
	JsonSerializer Serializer;
	DeviceSettingsProvider Device;
	EntityCache Entities;
	GameStateStorage Storage{Serializer, Device, Entities};
};

} // namespace

TEST_F(StorageTest, WritesOnceAtTheEndOfAFrameWithSaves)
{
	Begin();
	Rename("early");
	Storage.Save();
	Storage.Save();
	Rename("late");
	// Two saves have been asked for, and still nothing is written before the frame ends. What is
	// written then is the state at that moment, "late", not the one at the time of Save.
	EXPECT_EQ(Storage.GetDocument(), "");
	Engine.Frames(1);
	const std::string document = Storage.GetDocument();
	EXPECT_THAT(document, HasSubstr("late"));

	Rename("not saved");
	// A change without a Save stays in memory, however many frames pass.
	Engine.Frames(2);
	EXPECT_EQ(Storage.GetDocument(), document);
	Storage.Save();
	Engine.Frames(1);
	EXPECT_THAT(Storage.GetDocument(), HasSubstr("not saved"));
}

TEST_F(StorageTest, ReadsWhatTheLastRunSaved)
{
	EXPECT_EQ(ErrorOf([&] { Storage.Get(); }), "The game state does not exists. You must create it first");
	EXPECT_EQ(ErrorOf([&] { Storage.Save(); }), "The game state does not exists. You must create it first");
	Begin();
	Rename("Rooster");
	Storage.Get().CampaignStats->LevelInSession = 3;
	// Nobody has saved successfully here: creating the state is enough for the frame to write it.
	Engine.Frames(1);

	GameStateStorage next(Serializer, Device, Entities);
	EXPECT_TRUE(next.IsStateExists());
	// Must not replace the saved game with an empty one, though this storage holds no state yet.
	next.Save(); // before anybody has read it
	Engine.Frames(1);
	EXPECT_EQ(next.Get().Player->Nickname, "Rooster");
	// What belongs to a session isn't saved: the 3 from above is gone.
	EXPECT_EQ(next.Get().CampaignStats->LevelInSession, 0);
	EXPECT_EQ(&next.Get(), &next.Get());
}

TEST_F(StorageTest, TellsTheCallerAloneWhatADamagedGameHolds)
{
	const std::vector<LogLine>& log = Log::Current().KeepLines();
	for (const char* document : {R"({"Player":{"Nickname":"Rooster)", R"({"CreatedAt":"Rooster"})"})
	{
		Storage.SetDocument(document);
		// The second attempt must fail in the same way, not find a half-read state left by the
		// first.
		for (int attempt = 0; attempt < 2; ++attempt)
			EXPECT_THAT(ErrorOf([&] { Storage.Get(); }),
				testing::AllOf(HasSubstr("An error has occurred while deserializing data. Error message: "),
					HasSubstr(std::string(", Type: GameState, Data: ") + document)));
		EXPECT_TRUE(Storage.IsStateExists());
		EXPECT_THAT(log.back().Message, HasSubstr("An error has occurred while deserializing data."));
		// The caller gets the whole document in the error, but the log must not hold what the
		// player has saved.
		EXPECT_THAT(log.back().Message, Not(HasSubstr("Rooster")));
	}
}

TEST_F(StorageTest, TheDeviceIsTheSameForEver)
{
	const std::string id = Device.GetDeviceId();
	EXPECT_EQ(id.size(), 36u);
	// A new provider finds the same id, so it is stored and not made up for each object.
	EXPECT_EQ(DeviceSettingsProvider().Get(), id);

	DeviceFacts& facts = DeviceStandIn::Current().Told;
	// Blank counts as missing, just as empty does.
	facts.CountryCode = " ";
	facts.LanguageCode = "";
	EXPECT_EQ(Device.GetDeviceLocaleCountryCode(), "US");
	EXPECT_EQ(Device.GetDeviceLocaleLanguageCode(), "en");
	EXPECT_EQ(Device.GetApplicationStore(), ApplicationStoreName::Google);
	EXPECT_EQ(Device.GetInputType(), InputType::TOUCHSCREEN);
	facts.Platform = Platform::Ios;
	// On this phone the reported feature, not the platform, turns the input from touch to
	// keyboard.
	facts.SystemFeatures = {"com.google.android.play.feature.HPE_EXPERIENCE"};
	EXPECT_EQ(Device.GetApplicationStore(), ApplicationStoreName::Apple);
	EXPECT_EQ(Device.GetInputType(), InputType::KEYBOARD);
}

TEST_F(StorageTest, WritesDocumentsForPeopleToo)
{
	// Quotes, braces, colons and commas inside a text must not break the lines, and an empty list
	// stays on one.
	const Map<std::string, List<std::string>> towns = {{"Riva", {"a \"b\", {c}: \\", "d"}}, {"Ost", Empty}};
	EXPECT_EQ(Serializer.Serialize(towns, JsonSerializer::Formatting::Indented), R"({
  "Riva": [
    "a \"b\", {c}: \\",
    "d"
  ],
  "Ost": []
})");
}

TEST_F(GameRuns, WhoeverHasTheGameOpenTwiceReadsThatTheSecondIsNotSaved)
{
	std::filesystem::create_directories(Folder);
	// Held until the test ends, so the run below finds the folder taken. It can be played all the
	// same.
	const FolderLock first(Folder);
	GameRun second(Folder);
	ASSERT_TRUE(second.Login());
	second.Engine.Frames(60);
	EXPECT_THAT(Scenes::Current().Find<Canvas>()->Print(), HasSubstr("the game is open twice"));
}

TEST_F(GameRuns, WhoseSavedGameCannotBeOpenedReadsThatHeShouldRestart)
{
	std::filesystem::create_directories(Folder);
	// Following such a link fails for any user, even one whom file permissions wouldn't stop.
	std::filesystem::create_symlink("preferences.key", Folder / "preferences.key"); // leads to itself
	GameRun run(Folder);
	ASSERT_TRUE(run.Login());
	run.Engine.Frames(60);
	EXPECT_THAT(Scenes::Current().Find<Canvas>()->Print(), HasSubstr("please restart the game"));
}
