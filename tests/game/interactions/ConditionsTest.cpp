/*
 * Puts small JSON texts to the condition service and checks its answers. Each table row gives a
 * condition's kind, its members and the expected answer; Expect has Read turn the row into a
 * config and hands that to Check. A test usually asks first about an untouched world, then changes
 * that world and asks again, so later tables depend on the grants and selections above them. The
 * last test needs no table: it goes through the registered kinds, so a new condition is covered
 * there once it is described.
 */
#include "base/ids/TutorialEventId.h"
#include "base/records/Json.h"
#include "engine/scene/Scenes.h"
#include "game/interactions/rules/ConditionService.h"
#include "game/movement/IInputManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/config/conditions/IConditionConfig.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/TemporaryCharacterContent.h"
#include "metagame/rules/gadgets/IGadgetService.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/player/ITutorialService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "tests/ErrorOf.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/heroes/IViewGadgetSelectionProvider.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/progress/DistrictProgressionViewModel.h"
#include "ui/tutorials/ITutorialObjects.h"

using namespace rooftop;
using testing::HasSubstr;
using testing::Not;

namespace {

struct ConditionsTest : UnitWorld
{
	// A condition as content writes it: its kind without "Config", and its members.
	struct Case
	{
		const char* Kind;
		// Written as JSON without the outer braces. Neither pointer owns its text, so the text
		// must outlive the call of Expect.
		const char* Members;
		bool Holds;
	};

	// Pastes a whole document together: FeatureCondition with "FeatureId":"Moon" becomes
	// {"$type":"FeatureConditionConfig","FeatureId":"Moon"}.
	static Owned<IConditionConfig> Read(const std::string& kind, const std::string& members)
	{
		const std::string type = R"({"$type":")" + kind + R"(Config")";
		// The comma is left out when there are no members, as JSON allows none before the closing
		// brace.
		return ReadDocument<IConditionConfig>(type + (members.empty() ? "" : ",") + members + "}");
	}

	void Expect(std::initializer_list<Case> cases)
	{
		// A wrong answer doesn't stop the loop, so one run reports all failing rows, each with its
		// kind and members.
		for (const auto& [kind, members, holds] : cases)
			EXPECT_EQ(Conditions.Check(*Read(kind, members)), holds) << kind << " " << members;
	}

	// Nothing here checks that the content was accepted; a refusal would show only in the table
	// that follows.
	template<class Content>
	void Give(Content content)
	{
		Game.Get<IContentService>()->TryApplyContent(std::make_shared<Content>(std::move(content)));
	}

	IConditionService& Conditions = Get<IConditionService>();
};

} // namespace

TEST_F(ConditionsTest, TellHowFarThePlayerIs)
{
	// The numbers pin down strict comparisons: a new player is at campaign level 1, so "greater
	// than 0" holds and "greater than 1" doesn't. In the same way a district at level 0 is above
	// -1 but not above 0. The battle pass isn't obtained yet, so even level 0 is refused unless
	// ReturnTrueIfNotObtained is set.
	Expect({
		{"FalseCondition", "", false},
		{"CampaignLevelEqualsCondition", R"("Level":1)", true},
		{"CampaignLevelEqualsCondition", R"("Level":2,"CountSideMissions":true)", false},
		{"CampaignLevelGreaterCondition", R"("RequiredCampaignLevel":0)", true},
		{"CampaignLevelGreaterCondition", R"("RequiredCampaignLevel":1)", false},
		{"ArenaLevelEqualsCondition", R"("ArenaId":"Ruved")", false},
		{"BattlePassLevelGreaterCondition", R"("Level":0)", false},
		{"BattlePassLevelGreaterCondition", R"("Level":0,"ReturnTrueIfNotObtained":true)", true},
		{"BattlePassIsAnyRewardCollectedCondition", "", true},
		{"DistrictProgressionIsUnlockedCondition", R"("DistrictId":"Chinatown")", false},
		{"DistrictProgressionLevelGreaterCondition", R"("DistrictId":"Business","Level":-1)", true},
		{"DistrictProgressionLevelGreaterCondition", R"("DistrictId":"Business","Level":0)", false},
		{"DistrictProgressionIsAnyRewardCollectedCondition", R"("DistrictId":"Business","IsAnyRewardCollected":true)", false},
		{"IsEventMissionChainCompletedCondition", R"("MissionId":"Comet")", true},
		{"FeatureCondition", R"("FeatureId":"IsBattlePassEnabled","Enable":true)", true},
		{"SessionCountGreaterCondition", R"("SessionCount":0)", true},
		{"SessionCountGreaterCondition", R"("SessionCount":1)", false},
		{"TutorialEventExistsCondition", R"("TutorialEventId":"Landed")", false},
	});
	// An unknown feature isn't answered with false; it is an error whose text names the feature.
	EXPECT_THAT(ErrorOf([&] { Conditions.Check(*Read("FeatureCondition", R"("FeatureId":"Moon")")); }), HasSubstr("Moon"));
}

TEST_F(ConditionsTest, TellWhatThePlayerHas)
{
	constexpr const char* varu = R"("CharacterId":"Varu")";
	// The content is a record of its own with a full type name, since Read adds "Config" to the
	// outer kind alone.
	constexpr const char* night = R"("Content":{"$type":"CharacterSkinContent","CharacterSkinId":"KorvexNight"})";
	// The player begins with one character, Korvex. A squad condition is content with one match:
	// Varu and Korvex together hold although Varu isn't owned, while Varu alone doesn't.
	Expect({
		{"HasCharacterCondition", varu, false},
		{"CharactersObtainedCountCondition", R"("Count":1)", true},
		{"CharactersObtainedCountCondition", R"("Count":2)", false},
		{"CharacterSquadSelectedCondition", R"("CharacterIds":["Varu","Korvex"])", true},
		{"CharacterSquadSelectedCondition", R"("CharacterIds":["Varu"])", false},
		{"HasNonDefaultSkinCondition", "", false},
		{"CharacterSkinSelectedCondition", R"("CharacterSkinId":"KorvexDefault")", true},
		{"HasUniqueContentObtainedCondition", night, false},
		{"CharacterSkinIsUnlockedOrObtainedCondition", R"("SkinId":"KorvexNight")", false},
		{"CanObtainCharacterSkinGoalCondition", R"("CharacterId":"Korvex")", false},
		{"CanGadgetEquipCondition", R"("GadgetId":"WebShot")", false},
		{"IsGadgetEquippedCondition", R"("GadgetId":"WebShot")", false},
		{"HasSkillCondition", R"("SkillId":"KorvexWebStrike")", false},
	});

	// These grants turn the answers above: Varu raises the count from 1 to 2, and the skin and the
	// gadget now belong to the player.
	Give(CharacterContent(CharacterId("Varu"), 1));
	Give(CharacterSkinContent(CharacterSkinId("KorvexNight")));
	Give(GadgetContent(GadgetId("WebShot")));
	Game.Get<ITutorialService>()->AddEvent(TutorialEventId("Landed"));
	Expect({
		{"HasCharacterCondition", varu, true},
		{"CharactersObtainedCountCondition", R"("Count":2)", true},
		{"HasUniqueContentObtainedCondition", night, true},
		{"CharacterSkinIsUnlockedOrObtainedCondition", R"("SkinId":"KorvexNight")", true},
		{"CanGadgetEquipCondition", R"("GadgetId":"WebShot")", true},
		{"TutorialEventExistsCondition", R"("TutorialEventId":"Landed")", true},
	});
	// Being able to equip a gadget and having it equipped are different questions; the first
	// already held before this call.
	Game.Get<IGadgetService>()->ForceEquipGadget(GadgetId("WebShot"));
	Expect({{"IsGadgetEquippedCondition", R"("GadgetId":"WebShot")", true}});

	constexpr const char* vuvaVor = R"("CharacterIds":["VuvaVor"])";
	// Lent characters count as obtained: Korvex, Varu and VuvaVor make the 3 expected below.
	Give(TemporaryCharacterContent(CharacterId::VuvaVor, 1));
	Game.Get<IHeroesSquadService>()->TrySelectMember(CharacterId::VuvaVor);
	Expect({ // also while she is only lent
		{"CharacterSquadSelectedCondition", vuvaVor, true},
		{"CharactersObtainedCountCondition", R"("Count":3)", true},
	});
}

TEST_F(ConditionsTest, TellWhatIsSelectedOnTheScreens)
{
	auto& heroes = Get<IViewCharacterSelectionProvider>();
	auto& gadgets = Get<IViewGadgetSelectionProvider>();
	// Both models are kept for the whole test, because values are set on them directly further
	// down.
	const auto screen = Game.Get<IWindowModelsFactory>()->Build<SkillsScreenViewModel>(true);
	const auto districts = Game.Get<IWindowModelsFactory>()->Build<DistrictProgressionViewModel>(true);
	// With nobody selected the slot index is -1, so asking for -1 holds.
	Expect({
		{"CharacterSelectedCondition", R"("CharacterId":"Varu")", false},
		{"CharacterSlotIndexSelectedCondition", R"("SlotIndex":-1)", true},
		{"SelectedCharacterSlotObtainedCondition", "", false},
		{"SkillSlotSelectedCondition", R"("SkillId":"KorvexWebStrike")", false},
		{"GadgetSlotSelectedCondition", R"("GadgetId":"WebShot")", false},
		{"DistrictProgressionViewTypeCondition", R"("DistrictId":"Business")", false},
	});

	heroes.SelectCharacter(CharacterId("Korvex"));
	Give(GadgetContent(GadgetId("WebShot")));
	gadgets.SelectGadget(GadgetId("WebShot"));
	districts->SelectedDistrictId.Set(DistrictId("Business"));
	// The slot index is the place of the selected character's button in this list. Korvex gets the
	// first button, so his index changes from -1 to 0, and IsNonSelected turns that answer round.
	const auto button = std::make_shared<CharacterSelectButtonViewModel>();
	button->CharacterId.Set(CharacterId("Korvex"));
	screen->CharacterSelectViewModel.Characters.Add(button);
	const auto skill = std::make_shared<SkillViewModel>();
	skill->SkillId.Set(SkillId("KorvexWebStrike"));
	skill->IsSelected.Set(true);
	// An empty entry stands before the one with the skill, so the search has to get past it.
	screen->GadgetSelectViewModel.GadgetUpgradeViewModel.SkillTreeViewModel.Skills = {{}, {skill}};
	Expect({
		{"CharacterSelectedCondition", R"("CharacterId":"Korvex")", true},
		{"CharacterSlotIndexSelectedCondition", R"("SlotIndex":0)", true},
		{"CharacterSlotIndexSelectedCondition", R"("SlotIndex":0,"IsNonSelected":true)", false},
		{"SelectedCharacterSlotObtainedCondition", "", true},
		{"SkillSlotSelectedCondition", R"("SkillId":"KorvexWebStrike")", true},
		{"GadgetSlotSelectedCondition", R"("GadgetId":"WebShot")", true},
		{"DistrictProgressionViewTypeCondition", R"("DistrictId":"Business")", true},
	});
}

TEST_F(ConditionsTest, TellWhatThePlayerDoes)
{
	const char* const near = R"("SpawnPointId":"StreetStart","Distance":4.1)";
	const char* const dash = R"("SkillKey":"KorvexDash")";
	IUnit& hero = SpawnHero("Korvex", {0, 0, 0});
	// One attribute of a list is enough: with Stunned alone, "any of InAir, Stunned" holds and
	// "not any" of the same list fails, while "not any of InAir" holds.
	hero.State().Attributes().TryApply(UnitAttribute::Stunned);
	Get<IInputManager>().Press("Dash");
	// Unknown names are no error here: the spawn point Moon and the skill Moonwalk are simply
	// answered with false. The dash is available even to a stunned hero, but not once a unit
	// target is required; this test spawns nobody besides him.
	Expect({
		{"PlayerHasAnyAttributeCondition", R"("Attributes":["InAir","Stunned"])", true},
		{"PlayerHasNotAnyAttributeCondition", R"("Attributes":["InAir","Stunned"])", false},
		{"PlayerHasNotAnyAttributeCondition", R"("Attributes":["InAir"])", true},
		{"IsPlayerInRangeToPointCondition", near, true},
		{"IsPlayerInRangeToPointCondition", R"("SpawnPointId":"Moon","Distance":4)", false},
		{"IsActiveSkillAvailable", dash, true},
		{"IsActiveSkillAvailable", R"("SkillKey":"KorvexDash","IsUnitTargetRequired":true)", false},
		{"IsActiveSkillRunning", dash, false},
		{"IsActiveSkillUsed", R"("SkillKey":"Moonwalk")", false},
		{"IsCarTargetCondition", "", false},
		{"CheckButtonState", R"("InputName":"Dash","ButtonState":1)", true},
		{"CheckButtonState", R"("InputName":"Dash","ButtonState":4)", false},
		{"WaitFromStepActivationCondition", R"("Seconds":0)", true},
		{"WaitFromStepActivationCondition", R"("Seconds":1000)", false},
	});
}

TEST_F(ConditionsTest, AskForObjectsOfTutorials)
{
	SceneObject& button = Scenes::Current().Create("Button");
	// The condition finds the object by this tag and not by its name in the scene, which is
	// Button.
	Get<ITutorialObjects>().RegisterTutorialObject("HeroesButton", button);
	const char* const active = R"("TargetObjectTag":"HeroesButton","IsActive":true)";
	Expect({
		{"GameObjectActiveCondition", active, true},
		{"GameObjectActiveCondition", R"("TargetObjectTag":"Moon")", false},
	});
	// The test leaves the tag registered, so the condition meets an object that is gone. It must
	// answer false at once, with IsActive given or left out.
	button.Destroy();
	Expect({{"GameObjectActiveCondition", active, false}, {"GameObjectActiveCondition", R"("TargetObjectTag":"HeroesButton")", false}});
}

TEST_F(ConditionsTest, AreCombinedAndAskedOnlyUntilTheAnswerIsCertain)
{
	// Asking this one is an error, as the first test shows. A row that contains it therefore
	// passes only if the service stops before reaching it.
	const char* const wrong = R"({"$type":"FeatureConditionConfig","FeatureId":"Moon"})";
	const std::string no = R"({"$type":"FalseConditionConfig"})";
	// An empty "and" holds, which the first row below checks, so it serves as the condition that
	// is true.
	const std::string yes = R"({"$type":"AndConditionConfig","ConditionConfigs":[]})";
	const std::string nested = R"({"$type":"OrConditionConfig","ConditionConfigs":[)" + no + "," + yes + "]}";
	// The joined texts are temporaries, but they live until the whole statement ends, and so until
	// Expect has returned. In the nested rows "or" meets no, goes on to yes and holds; the outer
	// "and" then depends on its second member.
	Expect({
		{"AndCondition", R"("ConditionConfigs":[])", true},
		{"OrCondition", R"("ConditionConfigs":[])", false},
		{"AndCondition", (R"("ConditionConfigs":[)" + no + "," + wrong + "]").c_str(), false},
		{"OrCondition", (R"("ConditionConfigs":[)" + yes + "," + wrong + "]").c_str(), true},
		{"AndCondition", (R"("ConditionConfigs":[)" + nested + "," + yes + "]").c_str(), true},
		{"AndCondition", (R"("ConditionConfigs":[)" + nested + "," + no + "]").c_str(), false},
	});
}

TEST_F(ConditionsTest, OfEveryKindAnswer)
{
	bool hasAny = false;
	for (const Description* kind : AllKinds())
	{
		// Kinds that can't be created have no default record to ask about.
		if (!kind->Record->Create)
			continue;
		// The record is owned here without its type; config below only points into it.
		const std::shared_ptr<void> record = kind->Record->Make();
		// Gives null for records that aren't conditions, and those are skipped.
		const auto* config = static_cast<IConditionConfig*>(CastTo(RecordOf<IConditionConfig>::Info, {kind, record.get()}));
		if (!config)
			continue;
		hasAny = true;
		// A config with default values may well fail for reasons of its own. Only an error that
		// speaks of the conditions map counts.
		EXPECT_THAT(ErrorOf([&] { Conditions.Check(*config); }), Not(HasSubstr("conditions map")));
	}
	// Without this the test would also pass if the loop had found no condition to ask.
	EXPECT_TRUE(hasAny);
}
