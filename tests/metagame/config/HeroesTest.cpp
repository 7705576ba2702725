/*
 * Checks the lookups around heroes: their levels, prices and skins, the sequences that unlock
 * them, their boxes and the hero sense settings. The Heroes fixture is its own provider and leaves
 * the indexes unbuilt, so a test that needs skins has to build them first. The other tests each
 * write a small configuration of their own. Many entries are doubled to show where the first one
 * counts and where a duplicate is an error.
 */
#include "base/Errors.h"
#include "base/records/Json.h"
#include "metagame/config/heroes/CharacterConfig.h"
#include "metagame/config/heroes/CharacterConfiguration.h"
#include "metagame/config/heroes/CharacterUnlockConfiguration.h"
#include "metagame/config/heroes/CharacterUnlockSequenceSetConfig.h"
#include "metagame/config/heroes/HeroBoxConfig.h"
#include "metagame/config/heroes/HeroBoxConfiguration.h"
#include "metagame/config/heroes/HeroSenseConfig.h"
#include "metagame/config/heroes/HeroSenseConfiguration.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/config/skins/CharacterSkinSetConfig.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/state/CharacterUnlockState.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::ThrowsMessage;

namespace {

const CharacterId varu = CharacterId::Varu;

struct Heroes : testing::Test, GivenConfig
{
	Heroes()
	{
		// Varu's levels are out of order and level 2 stands twice, the second Varu differs in its
		// damage, and Korvex has no levels. Each oddity is the subject of a test below.
		Write(Config.CharacterSet, R"([
			{ "Id": "Ruved", "IsHidden": true, "BaseDamage": 7, "Levels": [{ "Level": 1 }] },
			{ "Id": "Varu", "BaseDamage": 25, "Levels": [
				{ "Level": 3 },
				{ "Level": 1, "Stats": [{ "Name": "baseHealth", "Value": 120 }],
					"LevelUpPrice": { "$type": "ResourcePrice", "Resources": [{ "$type": "Cash", "Amount": 200 }] } },
				{ "Level": 2 },
				{ "Level": 2 }] },
			{ "Id": "Varu", "BaseDamage": 1 },
			{ "Id": "Korvex" }])");
		Write(Config.CharactersSkinSet, R"([
			{ "CharacterId": "Ruved", "CharacterSkinConfigs": [{ "Id": "RuvedTorn" }] }])");
	}

	CharacterConfiguration Configuration{*this};
};

} // namespace

TEST_F(Heroes, AHiddenHeroHasNothingButSkins)
{
	// Skins are found through the indexes, so without this call GetAllSkins would throw. The
	// lookups by character work without it.
	Config.BuildIndexes();
	CharacterId ruved = CharacterId::Ruved;
	// Ruved has an entry with damage and a level, yet hiding it makes it count as missing, down to
	// the error message. Only its skins can still be reached.
	EXPECT_FALSE(Configuration.IsExists(ruved));
	EXPECT_THAT(Configuration.GetAllCharacters(), ElementsAre(varu, varu, CharacterId::Korvex));
	EXPECT_THAT([&] { Configuration.GetBaseDamage(ruved); },
		ThrowsMessage<ConfigurationException>("Can't find CharacterConfig with id Ruved"));
	EXPECT_EQ(Configuration.GetAllSkins(ruved)[0]->Id, CharacterSkinId("RuvedTorn"));
}

TEST_F(Heroes, TheFirstOfTwoCounts)
{
	EXPECT_EQ(Configuration.GetBaseDamage(varu), 25);
}

TEST_F(Heroes, LevelsAreFoundInAnyOrder)
{
	// The maximum is the highest level number, 3, neither the number of entries, 4, nor the level
	// of the last one, 2.
	EXPECT_EQ(Configuration.GetMaxLevel(varu), 3);
	EXPECT_EQ(Configuration.GetStats(varu, 1)[0].Value, 120);
	// Level 3 has an entry without stats, which gives an empty list, and further down a null
	// price. A level without an entry, such as 4, throws instead.
	EXPECT_THAT(Configuration.GetStats(varu, 3).Items(), IsEmpty());
	// The price comes back as a pointer to a general type, so the test casts it to reach the Cash
	// inside.
	auto* price = dynamic_cast<const ResourcePrice*>(Configuration.GetLevelUpPrice(varu, 1));
	EXPECT_EQ(price->FindResource<Cash>()->Amount.Value(), 200);
	EXPECT_EQ(Configuration.GetLevelUpPrice(varu, 3), nullptr);

	EXPECT_THAT([&] { Configuration.GetStats(varu, 4); },
		ThrowsMessage<ConfigurationException>("Can't find CharacterLevelConfig with level 4"));
	// Two entries for level 2 are an error, while of two entries for one hero the first simply
	// counts.
	EXPECT_THROW(Configuration.GetLevelUpPrice(varu, 2), InvalidOperationException);
	// Korvex exists but has no levels to take a maximum from, which throws instead of giving zero.
	EXPECT_THROW(Configuration.GetMaxLevel(CharacterId::Korvex), InvalidOperationException);
}

TEST_F(Heroes, SkinsAreUnknownUntilTheIndexesAreBuilt)
{
	// The skin set of Ruved is in the configuration, but the lookup goes through the index and
	// reports it as missing until BuildIndexes has run.
	EXPECT_THAT([&] { Configuration.GetAllSkins(CharacterId::Ruved); },
		ThrowsMessage<ConfigurationException>("Can't find CharacterSkinSetConfig for character Ruved"));
}

TEST_F(Heroes, EmptyIdsAreRefusedBeforeTheConfigurationIsRead)
{
	// This provider throws as soon as it is read. If a method looked into the configuration before
	// checking its id, std::logic_error would come out in place of the expected exception.
	struct : IGameConfigProvider
	{
		GameConfig& Get() override { throw std::logic_error("was read"); }
	} unread;
	CharacterConfiguration configuration(unread);
	EXPECT_THROW(configuration.IsExists(CharacterId("")), ArgumentException);
	EXPECT_THROW(configuration.GetAllSkins(CharacterId()), ArgumentNullException);
	EXPECT_THROW(configuration.GetDefaultSkin(CharacterId("")), ArgumentException);
}

TEST(HeroUnlockSequences, AreCopiedForTheSavedState)
{
	GivenConfig given;
	given.Write(given.Config.CharacterUnlockSequenceSet, R"({ "DefaultSequenceId": "Default", "Items": [
		{ "Id": "Twice" },
		{ "Id": "Default", "Sequence": [{ "CharacterId": "Varu", "CampaignLevelRequired": 4,
			"CharacterPartsRequired": 30, "CharacterPartsLevelReward": 10, "BoostPercent": 0.25 }] },
		{ "Id": "Twice" }] })");
	CharacterUnlockConfiguration sequences(given);

	Owned<CharacterUnlockSequenceState> first = sequences.GetDefaultUnlockSequence();
	// The change is made to the first copy only. The second must still say 0.25, or a player's
	// state could alter the configuration.
	first->Sequence[0]->BoostPercent = 1;
	Owned<CharacterUnlockSequenceState> second = sequences.TryGetUnlockSequence("Default");
	EXPECT_EQ(WriteDocument(*second), R"({"Id":"Default","Sequence":[{"CharacterId":"Varu",)"
		R"("CampaignLevelRequired":4,"CharacterPartsRequired":30,"CharacterPartsLevelReward":10,)"
		R"("BoostPercent":0.25}]})");

	// Ids are compared with their case, and an unknown one gives an empty result instead of an
	// exception. A doubled id throws.
	EXPECT_FALSE(sequences.TryGetUnlockSequence("default"));
	EXPECT_THROW(sequences.TryGetUnlockSequence("Twice"), InvalidOperationException);
	// A default id that names no entry and one that is not set at all fail in the same way. The
	// same configuration object sees each new id, as it reads the setting when asked.
	for (Text id : {Text("None"), Text()})
	{
		given.Config.CharacterUnlockSequenceSet->DefaultSequenceId = id;
		EXPECT_THAT([&] { sequences.GetDefaultUnlockSequence(); }, ThrowsMessage<ConfigurationException>(
			"Can't find default CharacterUnlockSequenceConfig with id " + std::string(id.View())));
	}
}

TEST(HeroBoxes, TheFirstOfAHeroCounts)
{
	GivenConfig given;
	given.Write(given.Config.HeroBoxSet, R"([{ "CharacterId": "Varu", "PlayerForwardOffset": 3 },
		{ "CharacterId": "Varu", "PlayerForwardOffset": 5 }])");
	HeroBoxConfiguration boxes(given);
	// The offset is 3, from the first of Varu's two entries; the second with 5 is never reached.
	EXPECT_EQ(boxes.GetInfo(varu).PlayerForwardOffset, 3);
	EXPECT_THAT([&] { boxes.GetInfo(CharacterId::Korvex); },
		ThrowsMessage<ConfigurationException>("Can't find HeroBoxConfig with character id Korvex"));
}

TEST(HeroSense, RemoteSettingsMayHaveTakenItAway)
{
	GivenConfig given;
	HeroSenseConfiguration sense(given);
	// The missing part is reported when a setting is asked for, not when the configuration object
	// is built.
	EXPECT_THAT([&] { sense.IsVibrationEnabled(); },
		ThrowsMessage<ConfigurationException>("The configuration has no HeroSenseConfig"));
	// An empty object is enough to make the part exist; its fields then keep their defaults,
	// vibration off and preset type 1.
	given.Write(given.Config.HeroSenseConfig, "{}");
	EXPECT_FALSE(sense.IsVibrationEnabled());
	EXPECT_EQ(sense.HapticPresetType(), 1);
}
