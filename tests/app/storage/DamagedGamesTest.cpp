#include "app/storage/DeviceSettingsProvider.h"
#include "base/records/Json.h"
#include "base/records/JsonNode.h"
#include "engine/preferences/Preferences.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionState.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/state/GameState.h"
#include "tests/app/GameRuns.h"

#include <random>

using namespace rooftop;

namespace {

std::string GameKey()
{
	return "GameState_" + DeviceSettingsProvider().GetDeviceId();
}

// Takes something out of it, or makes it null, at a place somewhere in the document.
void Damage(JsonNode& document, std::mt19937& chance)
{
	JsonNode* parent = &document;
	while (true)
	{
		const std::size_t place = chance() % parent->Members.size();
		JsonNode& value = parent->Members[place].Value;
		if (!value.Members.empty() && chance() % 4 != 0)
		{
			parent = &value;
			continue;
		}
		if (chance() % 2 == 0)
			value = {};
		else
			parent->Members.erase(parent->Members.begin() + static_cast<std::ptrdiff_t>(place));
		return;
	}
}

struct DamagedGames : GameRuns
{
	std::string Played()
	{
		GameRun run(Folder);
		EXPECT_TRUE(run.Login());
		return WriteDocument(run.Get<IGameStateStorage>()->Get());
	}
};

} // namespace

TEST_F(DamagedGames, LetThePlayerIn)
{
	const std::string whole = Played();
	std::mt19937 chance(42);
	for (int round = 0; round < 100; ++round)
	{
		JsonNode document = JsonNode::Parse(whole);
		Damage(document, chance);
		GameRun run(Folder);
		Preferences::Current().Encrypted.SetText(GameKey(), document.ToString());
		ASSERT_TRUE(run.Login()) << document.ToString();
		ASSERT_FALSE(run.Get<ICharacterProvider>()->GetObtained().empty()) << document.ToString();
	}
}

// What can be read, but isn't possible.
TEST_F(DamagedGames, LeadIntoTheNextMission)
{
	const std::string whole = Played();
	const std::pair<const char*, const char*> absurdities[] = {
		{R"("CreatedAt":)", R"("QualityLevel":77,"CreatedAt":)"},
		{R"("CurrentLevel":1,)", R"("CurrentLevel":0,)"},
		{R"("Id":"Korvex","Level":1)", R"("Id":"Korvex","Level":-1000)"},
		{R"("EquippedGadgets":[])", R"("EquippedGadgets":[null,""])"},
		{R"("Members":[)", R"("Members":[{"CharacterId":"Varu"},)"},
	};
	for (const auto& [sound, absurd] : absurdities)
	{
		SCOPED_TRACE(absurd);
		std::string game = whole;
		ASSERT_NE(game.find(sound), std::string::npos);
		game.replace(game.find(sound), std::string_view(sound).size(), absurd);
		GameRun run(Folder);
		Preferences::Current().Encrypted.SetText(GameKey(), game);
		ASSERT_TRUE(run.Login());
		const auto missions = run.Get<ICurrentMissionLoopProvider>();
		const auto isPlaying = [&] {
			return missions->CurrentMissionLoop() && missions->CurrentMissionLoop()->State() == MissionState::InProgress;
		};
		for (int frame = 0; frame < 60 * 60 && !isPlaying(); ++frame)
			run.Engine.Frames(1);
		EXPECT_TRUE(isPlaying());
		EXPECT_THAT(run.LoggedAs(LogType::Exception), testing::IsEmpty());
		for (const auto& member : run.Get<IHeroesSquadService>()->Members())
			EXPECT_TRUE(run.Get<ICharacterService>()->CanSelect(member->CharacterId()));
	}
}
