/*
 * Looks up character skins, their unlockers and their notifications in a small configuration. The
 * fixture writes skin sets as JSON into the Config it inherits, builds the indexes and hands
 * itself to CharacterSkinConfiguration. Tests then either ask that object or change Config in
 * place and ask again, so it matters whether an answer comes from the built indexes or from the
 * records themselves.
 */
#include "base/Errors.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/config/skins/CharacterSkinConfiguration.h"
#include "metagame/config/skins/CharacterSkinNotificationConfiguration.h"
#include "metagame/config/skins/CharacterSkinNotificationSetConfig.h"
#include "metagame/config/skins/CharacterSkinSetConfig.h"
#include "metagame/config/skins/CharacterSkinUnlockerSetConfig.h"
#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"
#include "metagame/info/INotificationViewInfo.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ThrowsMessage;

namespace {

const CharacterSkinId gold("Gold"), stone("Stone");

struct Skins : testing::Test, GivenConfig
{
	Skins()
	{
		Write(Config.CharactersSkinSet, R"([
			{ "CharacterId": "Varu", "CharacterSkinConfigs": [{ "Id": "Stone" },
				{ "Id": "Gold", "IconId": "List", "ProgressionRewardIconId": "Reward",
					"BattlePassRewardIconId": "Pass" }] },
			{ "CharacterId": "Ruved", "CharacterSkinConfigs": [{ "Id": "Torn" }] }])");
		// The lookups by skin id need the indexes, so this has to follow the write.
		Config.BuildIndexes();
	}

	CharacterSkinConfiguration Configuration{*this};
};

} // namespace

TEST_F(Skins, AreKnownById)
{
	EXPECT_EQ(Configuration.GetCharacter(gold), CharacterId::Varu);
	EXPECT_EQ(Configuration.GetIconId(gold), SpriteAssetId("List"));
	EXPECT_EQ(Configuration.GetRewardIconId(gold), SpriteAssetId("Reward"));
	EXPECT_EQ(Configuration.GetBattlePassRewardIconId(gold), SpriteAssetId("Pass"));
	EXPECT_EQ(Configuration.GetCharacterSkinInfo(gold).Id, gold);

	// The two getters fail with different messages for the same unknown skin: one misses the
	// owner, the other the skin's record.
	EXPECT_THAT([&] { Configuration.GetCharacter(CharacterSkinId("Tin")); },
		ThrowsMessage<ConfigurationException>("Can't find CharacterId for character skin Tin"));
	EXPECT_THAT([&] { Configuration.GetIconId(CharacterSkinId("Tin")); },
		ThrowsMessage<ConfigurationException>("Can't find CharacterSkinConfig for character skin Tin"));
	EXPECT_THROW(Configuration.GetCharacter(CharacterSkinId("")), ArgumentException);
}

TEST_F(Skins, NoneStandsTwice)
{
	// Ruved's only skin, Torn, now carries the id that Varu's set already holds.
	Config.CharactersSkinSet[1]->CharacterSkinConfigs[0]->Id = gold;
	EXPECT_THAT([&] { Config.BuildIndexes(); },
		ThrowsMessage<DuplicateKeyException>("The configuration has two skins Gold."));
	// Gold is still there twice, yet the complaint changes to the sets, so those are checked
	// before the skins.
	Config.CharactersSkinSet[1]->CharacterId = CharacterId::Varu;
	EXPECT_THAT([&] { Config.BuildIndexes(); },
		ThrowsMessage<DuplicateKeyException>("The configuration has two skin sets for Varu."));
	// Both rebuilds failed and left the earlier index usable: Torn still leads to Ruved, although
	// its record now says Gold and Varu.
	EXPECT_EQ(Configuration.GetCharacter(CharacterSkinId("Torn")), CharacterId::Ruved);
}

TEST_F(Skins, TheFirstUnlockerCounts)
{
	// Gold has a shop unlocker and then a goal unlocker. All three entries are counted, but the
	// lookup returns the shop one because it stands first.
	Write(Config.CharacterSkinUnlockerSet, R"({ "Items": [
		{ "$type": "CharacterSkinEventMissionUnlockerConfig", "CharacterSkinId": "Stone" },
		{ "$type": "CharacterSkinShopUnlockerConfig", "CharacterSkinId": "Gold", "OfferId": "Chest" },
		{ "$type": "CharacterSkinGoalUnlockerConfig", "CharacterSkinId": "Gold" }] })");
	EXPECT_EQ(Configuration.GetAllSkinUnlockers().Count(), 3);
	EXPECT_EQ(KindName(Config.CharacterSkinUnlockerSet->GetCharacterSkinUnlockerConfig(gold)),
		"CharacterSkinShopUnlockerConfig");
	CharacterSkinId torn("Torn");
	EXPECT_THAT([&] { Config.CharacterSkinUnlockerSet->GetCharacterSkinUnlockerConfig(torn); },
		ThrowsMessage<ConfigurationException>("Can't find CharacterSkinUnlockerConfig for character skin Torn"));
}

TEST_F(Skins, NotificationsAreOptional)
{
	// Made before the notification set is assigned, and used again afterwards without being
	// remade, so it must read Config at each call.
	CharacterSkinNotificationConfiguration notifications(*this);
	EXPECT_EQ(notifications.FindProgressNotificationViewInfo(gold), nullptr);

	struct Banner : INotificationViewInfo {};
	// The list keeps ownership; the returned raw pointer only serves to compare identities below.
	auto add = [](List<Owned<CharacterSkinNotificationConfig>>& list) {
		auto& added = list.Add(Make<CharacterSkinNotificationConfig>());
		added->SkinId = gold;
		added->NotificationConfig = Make<Banner>();
		return added->NotificationConfig.Get();
	};
	auto& set = Config.CharacterSkinNotificationSet = Make<CharacterSkinNotificationSetConfig>();
	INotificationViewInfo* progress = add(set->ProgressNotificationConfig);
	// A second progress entry for Gold. The lookup must still return the pointer from the first.
	add(set->ProgressNotificationConfig);
	INotificationViewInfo* waits = add(set->CompleteAndNotCollectNotificationConfig);
	INotificationViewInfo* complete = add(set->CompleteNotificationConfig);
	EXPECT_EQ(notifications.FindProgressNotificationViewInfo(gold), progress);
	EXPECT_EQ(notifications.FindCompleteAndNotCollectNotificationViewInfo(gold), waits);
	EXPECT_EQ(notifications.FindCompleteNotificationViewInfo(gold), complete);
	EXPECT_EQ(notifications.FindCompleteNotificationViewInfo(stone), nullptr);
}
