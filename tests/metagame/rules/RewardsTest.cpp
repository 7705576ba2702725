/*
 * Hands rewards of many kinds to the player and checks what is returned, which signals are told
 * and what then counts as owned. TryApplyContent returns the content that arrived, or null if it
 * brought nothing new, and HasUniqueContent tells whether there is still a point in giving it.
 * Errors are compared by their text through ErrorOf. Later steps lean on earlier ones, since
 * gadgets, skills and skins are given to heroes that an earlier step brought.
 */
#include "base/Errors.h"
#include "base/records/Json.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/CharacterConfig.h"
#include "metagame/config/settings/GameSettingsConfig.h"
#include "metagame/contents/BattlePassContent.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterRandomSkillContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/NoAdsContent.h"
#include "metagame/contents/PlayOfflineContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/contents/TemporarySkillContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/Toxin.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::ElementsAreArray;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

// A content that the rewards don't support, described like a real one so that the error can name
// it. As it is found among the described kinds too, the test that goes through them has to leave
// it out.
struct Riddle final : IUniqueContent
{
	DESCRIBED(Riddle)
};

// The tests keep the pointer made here, because they compare it with the one that the rewards give
// back.
template<class Content>
std::shared_ptr<const IContent> Of(Content content) { return std::make_shared<Content>(std::move(content)); }

struct PlayersRewards : testing::Test, TestMetagame
{
	PlayersRewards()
	{
		StartNewGame();
		Told();
	}
};

} // namespace

DESCRIBE_DERIVED(Riddle, IUniqueContent)

TEST_F(PlayersRewards, ArriveOnce)
{
	GadgetContent knuckles(GadgetId("BrassKnuckles")), wornKnuckles = knuckles;
	wornKnuckles.EquipImmediately = true;
	// The rows share one game and build on each other, so they can't be reordered. The knuckles
	// fail in the second row and arrive in the sixth, once Varu is there. Being worn for the
	// second time, they are first taken off, which adds the unequipped signal. A row that brings
	// nothing new still ends with a Save.
	struct
	{
		std::shared_ptr<const IContent> Content;
		bool Arrives;
		std::vector<std::string> Told;
	} rewards[] = {
		{Of(ResourceContent(Make<Toxin>(0))), true, {"Save"}},
		{Of(knuckles), false, {"Save"}}, // Varu isn't there to wear them
		{Of(CharacterContent(CharacterId::Varu, 1)), true, {"CharacterObtainedSignal", "Save"}},
		{Of(CharacterContent(CharacterId::Varu, 2)), false, {"Save"}},
		{Of(TemporaryCharacterContent(CharacterId::Varu, 2)), false,
			{"TemporaryCharacterObtainedSignal", "Save"}},
		{Of(knuckles), true, {"GadgetObtainedSignal", "Save"}},
		{Of(wornKnuckles), false, {"GadgetObtainedSignal", "GadgetEquippedSignal", "Save"}},
		{Of(wornKnuckles), false,
			{"GadgetObtainedSignal", "GadgetUnequippedSignal", "GadgetEquippedSignal", "Save"}},
		{Of(SkillContent(SkillId("VaruSlam"), 1)), true, {"CharacterSkillObtainedSignal", "Save"}},
		{Of(SkillContent(SkillId("VaruSlam"), 1)), false, {"Save"}},
		{Of(SkillContent(SkillId("WebShotCharges"), 1)), true, {"GadgetSkillObtainedSignal", "Save"}},
		{Of(TemporarySkillContent(SkillId("WebShotStun"), 1)), true, {"CharacterSkillObtainedSignal", "Save"}},
		{Of(TemporarySkillContent(SkillId("VaruSlam"), 1)), false, {"Save"}},
		{Of(CharacterSkinContent(CharacterSkinId("VaruStone"))), true, {"CharacterSkinObtainedSignal", "Save"}},
		{Of(CharacterSkinContent(CharacterSkinId("VaruStone"))), false, {"Save"}},
		{Of(NoAdsContent()), true, {"Save"}},
		{Of(NoAdsContent()), true, {"Save"}},
	};
	int number = 0;
	for (const auto& [content, arrives, told] : rewards)
	{
		SCOPED_TRACE(++number);
		// It must be the very same object that comes back, not an equal one.
		EXPECT_EQ(Rewards.TryApplyContent(content), arrives ? content : nullptr);
		EXPECT_THAT(Told(), ElementsAreArray(told));
	}
}

// A kind that was forgotten here would fail only in the hands of the player who gets one.
TEST_F(PlayersRewards, MayBeOfEveryKind)
{
	for (const Description* kind : AllKinds())
	{
		// Kinds that can't be created have nothing to apply, and Riddle is unsupported on purpose.
		if (!kind->Record->Create || kind == DescriptionOf<Riddle>())
			continue;
		const std::shared_ptr<void> record = kind->Record->Make();
		// The record is held as an untyped pointer, so the cast needs its description to find the
		// IContent part. It yields null for records that aren't contents, which are passed over.
		auto* content = static_cast<IContent*>(CastTo(*DescriptionOf<IContent>(), {kind, record.get()}));
		if (!content)
			continue;
		// The other kinds are applied with the fields they were made with. A resource content is
		// given one Toxin to carry.
		if (auto* resource = dynamic_cast<ResourceContent*>(content))
			resource->Resource = Make<Toxin>(1);
		// The pointer shares ownership with the record but points at its IContent part. Other
		// errors are accepted here, since a content with unfilled fields may well be refused, as
		// long as its kind is known.
		EXPECT_THAT(ErrorOf([&] { Rewards.TryApplyContent(std::shared_ptr<const IContent>(record, content)); }),
			Not(HasSubstr("not supported"))) << kind->Name;
		if (auto* unique = dynamic_cast<const IUniqueContent*>(content))
		{
			EXPECT_THAT(ErrorOf([&] { Rewards.HasUniqueContent(*unique); }), Not(HasSubstr("not supported"))) << kind->Name;
		}
	}
}

TEST_F(PlayersRewards, AreOwnedOnceTheyArrived)
{
	CharacterContent varu(CharacterId::Varu, 1);
	EXPECT_FALSE(Rewards.HasUniqueContent(varu));
	// Lending answers for the temporary content but not for the lasting one, so Varu can still
	// arrive for good in the loop below.
	Give(TemporaryCharacterContent(CharacterId::Varu, 1));
	EXPECT_FALSE(Rewards.HasUniqueContent(varu)); // is only lent
	EXPECT_TRUE(Rewards.HasUniqueContent(TemporaryCharacterContent(CharacterId::Varu, 1)));
	EXPECT_TRUE(Rewards.HasUniqueContent(GadgetContent(GadgetId("FireflyDrone")))); // nobody could use it

	Contents contents = {
		Of(varu),
		Of(GadgetContent(GadgetId("BrassKnuckles"))),
		Of(SkillContent(SkillId("VaruSlam"), 1)),
		Of(TemporarySkillContent(SkillId("VaruStunClap"), 1)),
		Of(CharacterSkinContent(CharacterSkinId("VaruStone"))),
		Of(NoAdsContent()),
		Of(PlayOfflineContent()),
		Of(BattlePassContent()),
	};
	for (const std::shared_ptr<const IContent>& content : contents)
	{
		// The cast to a reference throws if a content in the list isn't unique, so such an entry
		// can't slip through.
		auto& unique = dynamic_cast<const IUniqueContent&>(*content);
		EXPECT_FALSE(Rewards.HasUniqueContent(unique)) << KindName(unique);
		EXPECT_EQ(Rewards.TryApplyContent(content), content);
		EXPECT_TRUE(Rewards.HasUniqueContent(unique)) << KindName(unique);
	}
}

TEST_F(PlayersRewards, MayBeAnySkillThatComesNext)
{
	auto random = Of(CharacterRandomSkillContent());
	EXPECT_THAT(Rewards.ApplyContent({random}), ElementsAre(random));
	// The random content comes back as the skill it turned into, whereas ApplyContent above
	// returned the random content itself.
	auto second = std::dynamic_pointer_cast<const SkillContent>(Rewards.TryApplyContent(random));
	ASSERT_NE(second, nullptr);
	EXPECT_EQ(second->Level, 1);
	EXPECT_TRUE(SkillShop.IsObtained(second->SkillId));

	// It counts as owned only when no skill is left to draw. Applying it then is an error and not
	// a null.
	EXPECT_FALSE(Rewards.HasUniqueContent(CharacterRandomSkillContent()));
	Cheats.UnlockAllCharacterSkills(CharacterId::Korvex);
	EXPECT_TRUE(Rewards.HasUniqueContent(CharacterRandomSkillContent()));
	EXPECT_EQ(ErrorOf([&] { Rewards.TryApplyContent(random); }),
		"Can't add random skill to character. No skills available.");
}

TEST_F(PlayersRewards, StayUpToTheOneThatFails)
{
	// The failing content stands in the middle to show both sides: the 5 Toxin before it stay in
	// the wallet and the 7 after it are never added. The error also comes before the Save, so
	// nothing is told.
	Contents contents = {Of(ResourceContent(Make<Toxin>(5))), Of(Riddle()), Of(ResourceContent(Make<Toxin>(7)))};
	EXPECT_EQ(ErrorOf([&] { Rewards.ApplyContent(contents); }), "The content type Riddle is not supported");
	EXPECT_EQ(ErrorOf([&] { Rewards.HasUniqueContent(Riddle()); }), "The content type Riddle is not supported");
	EXPECT_EQ(Wallet.GetToxin().Amount.Value(), 5);
	EXPECT_THAT(Told(), IsEmpty());
	// An empty list is still saved.
	EXPECT_THAT(Rewards.ApplyContent({}), IsEmpty());
	EXPECT_THAT(Told(), ElementsAre("Save"));
}

TEST_F(PlayersRewards, GoOnWhenAnUpdateTakesAHeroOut)
{
	Give(CharacterContent(CharacterId::Varu, 1));
	TestMetagame updated;
	// The heroes are hidden before the saved game is loaded, as they would be after an update.
	// Varu was owned in the old game and Vurever wasn't.
	for (CharacterId hero : {CharacterId::Varu, CharacterId::Vurever})
		FindFirst(updated.Config().CharacterSet, &CharacterConfig::Id, hero)->IsHidden = true;
	updated.Config().GameSettings->SkinObtainType = SkinObtainType::HeroWithSkins;
	updated.ContinueGame(WriteDocument(State()));

	// Both hidden heroes count as owned, and so does the gadget of Varu below.
	for (CharacterId hero : {CharacterId::Varu, CharacterId::Vurever})
		EXPECT_TRUE(updated.Rewards.HasUniqueContent(CharacterContent(hero, 1))); // so its alternate is given
	EXPECT_TRUE(updated.Rewards.HasUniqueContent(GadgetContent(GadgetId("BrassKnuckles"))));
	// Their skins can still be given, even under the setting by which a skin brings its hero.
	for (const char* skin : {"VaruStone", "VureverStealth"})
		EXPECT_NE(updated.Give(CharacterSkinContent(CharacterSkinId(skin))), nullptr);
}

TEST(SkinsAsRewards, MayBringTheirHero)
{
	// Under VureverSkinNoHero, the skin of Varu brings him along, while those of Vurever and
	// Zuveruzo come alone.
	struct
	{
		SkinObtainType Type;
		const char* Skin;
		CharacterId Hero;
		bool ComesToo;
	} cases[] = {
		{SkinObtainType::NoHeroWithSkins, "VaruStone", CharacterId::Varu, false},
		{SkinObtainType::HeroWithSkins, "VureverStealth", CharacterId::Vurever, true},
		{SkinObtainType::VureverSkinNoHero, "VaruStone", CharacterId::Varu, true},
		{SkinObtainType::VureverSkinNoHero, "VureverStealth", CharacterId::Vurever, false},
		{SkinObtainType::VureverSkinNoHero, "ZuveruzoMidnight", CharacterId::Zuveruzo, false},
	};
	for (const auto& [type, skin, hero, comesToo] : cases)
	{
		// A new game for each row keeps a hero won in one row from being found in the next.
		TestMetagame game;
		game.StartNewGame();
		game.Config().GameSettings->SkinObtainType = type;
		EXPECT_NE(game.Give(CharacterSkinContent(CharacterSkinId(skin))), nullptr);
		EXPECT_EQ(game.Heroes.CanSelect(hero), comesToo) << skin;
	}
}
