#include "app/storage/DeviceSettingsProvider.h"
#include "base/records/Json.h"
#include "base/records/JsonNode.h"
#include "engine/preferences/Preferences.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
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

using DamagedGames = GameRuns;

} // namespace

TEST_F(DamagedGames, LetThePlayerIn)
{
	std::string whole;
	{
		GameRun run(Folder);
		ASSERT_TRUE(run.Login());
		whole = WriteDocument(run.Get<IGameStateStorage>()->Get());
	}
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
