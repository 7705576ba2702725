/*
 * Checks the id types, partly at compile time: which of them convert into which, that they compare
 * by their text, that a missing id differs from an empty one, and that the predefined ids hold the
 * expected texts. UserSampleId is the exception, being a number.
 */
#include "base/ids/ArenaId.h"
#include "base/ids/DailyRewardSequenceId.h"
#include "base/ids/DistrictId.h"
#include "base/ids/GadgetId.h"
#include "base/ids/InterstitialPlacementName.h"
#include "base/ids/RewardedPlacementName.h"
#include "base/ids/SkillId.h"
#include "base/ids/TutorialEventId.h"
#include "base/ids/UnitId.h"
#include "base/ids/UserSampleId.h"

using namespace rooftop;

// Kinds convert into each other, into texts and from texts only where they say so.
static_assert(std::is_convertible_v<CharacterId, UnitId>);
// Going back from the wider UnitId to a CharacterId is possible, but has to be written out.
static_assert(!std::is_convertible_v<UnitId, CharacterId> && std::is_constructible_v<CharacterId, UnitId>);
static_assert(!std::is_convertible_v<GadgetId, SpriteAssetId> && std::is_constructible_v<SpriteAssetId, GadgetId>);
static_assert(!std::is_constructible_v<SkillId, GadgetId> && !std::is_constructible_v<GadgetId, SpriteAssetId>);
static_assert(std::is_convertible_v<SkillId, Text> && !std::is_convertible_v<const char*, SkillId>);
static_assert(!std::equality_comparable_with<SkillId, GadgetId>);
static_assert(sizeof(SkillId) == 8);

namespace {
// Initialised before main from a constant defined elsewhere; the first check below would fail if
// that constant had no value yet.
const CharacterId heroKnownBeforeMain = CharacterId::Varu;
}

TEST(Ids, AreComparedByTheirLetters)
{
	EXPECT_EQ(heroKnownBeforeMain, CharacterId("Varu"));
	EXPECT_NE(CharacterId::Varu, CharacterId("varu"));
	EXPECT_EQ(CharacterId(UnitId(CharacterId::Varu)), CharacterId::Varu);
	EXPECT_EQ(SpriteAssetId(GadgetId("Drone")), SpriteAssetId("Drone"));
}

TEST(Ids, KeepMissingAndEmptyApart)
{
	SkillId missing;
	EXPECT_EQ(missing, SkillId(Text(nullptr)));
	EXPECT_EQ(Text(missing), Text(nullptr));
	// Converting keeps a missing id missing and does not turn it into an empty one.
	EXPECT_TRUE(UnitId(CharacterId()).IsMissing());

	EXPECT_NE(ArenaId(""), ArenaId());
	EXPECT_EQ(Text(ArenaId("")), Text(""));
}

TEST(Ids, VocabularyTextsAreWhatIsStoredAndSent)
{
	// A text may differ from its constant's name, as here, where "Business" is absent. Renaming a
	// constant must therefore leave its text alone.
	EXPECT_EQ(TutorialEventId::StartBusinessProgressionTutorial.View(), "StartProgressionTutorial");
	EXPECT_EQ(InterstitialPlacementName::AfterEncounter.View(), "AfterLevel_Encounter");
	EXPECT_EQ(InterstitialPlacementName::AfterCampMission.View(), "AfterLevel_Camp");
	EXPECT_EQ(RewardedPlacementName::DistrictProgression.View(), "Progression");
	EXPECT_EQ(RewardedPlacementName::HeroSkillOpenRuved.View(), "HeroSkillOpen_Ruved");
	EXPECT_THAT(DistrictId::All, testing::ElementsAre(DistrictId::Business, DistrictId::Chinatown));
	EXPECT_THAT(DailyRewardSequenceId::All, testing::ElementsAre(DailyRewardSequenceId::Weekly));
}

TEST(Ids, UserSampleIsANumber)
{
	EXPECT_EQ(UserSampleId(), 0);
	EXPECT_EQ(UserSampleId(7), UserSampleId(7));
	// An absent sample is not sample 0, although a default UserSampleId is.
	EXPECT_NE(std::optional<UserSampleId>(), UserSampleId(0));
}
