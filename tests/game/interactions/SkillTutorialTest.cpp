/*
 * Leads a hero through tutorial sequences by changing his attributes, and watches a mark in the
 * scene and the record of completed sequences. A step begins when its activation conditions hold
 * and ends when its completion conditions do, while actions switch the mark through the tutorial
 * registry. Two tests use a controller of their own with the sequence below; the last one uses the
 * game's controller and its sequence for evading.
 */
#include "base/records/Json.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/interactions/tutorials/SkillTutorialController.h"
#include "game/movement/ButtonState.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/rules/player/ITutorialService.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/tutorials/ITutorialTargetObjectRegistry.h"

using namespace rooftop;

namespace {

// To jump, and then to fall. A mark shows while this is being taught.
constexpr const char* JumpAndFall = R"({"Skills":{"TutorialSequences":[{"Id":"JumpAndFall",
	"Steps":[
		{"Name":"Jump",
			"ActivationConditions":[{"$type":"PlayerHasAnyAttributeConditionConfig","Attributes":["Waiting"]}],
			"CompletionConditions":[{"$type":"PlayerHasAnyAttributeConditionConfig","Attributes":["Jump"]}],
			"ActivateActions":[{"$type":"ToggleTutorialTargetObjectActionConfig","TargetObjectTag":"Mark","State":true}]},
		{"Name":"Fall",
			"ActivationConditions":[{"$type":"PlayerHasAnyAttributeConditionConfig","Attributes":["Jump"]}],
			"CompletionConditions":[{"$type":"PlayerHasAnyAttributeConditionConfig","Attributes":["Falling"]}]}],
	"FailActions":[{"$type":"ToggleTutorialTargetObjectActionConfig","TargetObjectTag":"Mark"}],
	"CompleteActions":[{"$type":"ToggleTutorialTargetObjectActionConfig","TargetObjectTag":"Mark"}]}]}})";

struct SkillTutorialTest : UnitWorld
{
	SkillTutorialTest()
	{
		// The mark starts hidden, so seeing it active later proves that the step's action ran.
		Mark.SetActive(false);
		Get<ITutorialTargetObjectRegistry>().RegisterGameObject("Mark", Mark);
		Teacher->Start();
	}

	// In one frame.
	void Does(std::initializer_list<UnitAttribute> attributes)
	{
		// Attributes from the call before must go first, or the hero would still be waiting while
		// he jumps, and an empty list would not interrupt anything.
		Hero.State().Attributes().Reset();
		for (const UnitAttribute attribute : attributes)
			Hero.State().Attributes().TryApply(attribute);
		Pass(1.0f / 60);
	}

	bool IsLearnt() { return Game.Get<ITutorialService>()->IsSequenceCompleted(TutorialSequenceId("JumpAndFall")); }

	IUnit& Hero = SpawnHero("Korvex");
	SceneObject& Mark = Scenes::Current().Create("Mark");
	// Declared before Teacher, which is built from it, and therefore destroyed after it.
	const Owned<TutorialConfiguration> Tutorials = ReadDocument<TutorialConfiguration>(JumpAndFall);
	const std::shared_ptr<SkillTutorialController> Teacher =
		Game.Engine.Services().Create<SkillTutorialController>(*Tutorials);
};

} // namespace

TEST_F(SkillTutorialTest, LeadsThroughItsStepsOnce)
{
	Does({});
	EXPECT_FALSE(Mark.IsActive());
	Does({UnitAttribute::Waiting});
	EXPECT_TRUE(Mark.IsActive());
	EXPECT_EQ(Teacher->CurrentStepActivationTimestamp(), FrameLoop::Current().Time().UnscaledTime());
	// This one frame has to finish the first step and also activate the second. In the next call
	// the hero no longer has Jump, so the second step could not begin then.
	Does({UnitAttribute::Jump});
	EXPECT_FALSE(IsLearnt());
	Does({UnitAttribute::Falling});
	EXPECT_TRUE(IsLearnt());
	EXPECT_FALSE(Mark.IsActive());
	// The same attribute that began the sequence has no effect once it is learnt.
	Does({UnitAttribute::Waiting});
	EXPECT_FALSE(Mark.IsActive());
}

TEST_F(SkillTutorialTest, BeginsAnewAfterWhateverComesInBetween)
{
	// These break off in the first step, in the second step, by a change of screen and by stopping
	// the controller. In each case the mark has to be hidden again although the sequence was not
	// completed.
	const std::function<void()> interruptions[] = {
		[this] { Does({}); },
		[this] { Does({UnitAttribute::Jump}); Does({}); }, // he lands before he falls
		[this] { Get<IUINavigator>().Show<BattleScreenViewModel>(); },
		[this] { Teacher->Stop(); },
	};
	for (const auto& interrupt : interruptions)
	{
		// The constructor has already started the controller, so this also calls Start on a
		// running one. After the last kind of interruption it would be needed to begin again.
		Teacher->Start();
		Does({UnitAttribute::Waiting});
		EXPECT_TRUE(Mark.IsActive());
		interrupt();
		EXPECT_FALSE(Mark.IsActive());
		// A sequence that counted as learnt would not show its mark in the next round.
		EXPECT_FALSE(IsLearnt());
	}
}

TEST_F(SkillTutorialTest, TheGameTeachesToEvade)
{
	auto& game = Get<ISkillTutorialController>();
	const SceneObject& mark = *ObjectOf(Hero).FindChild("EvadeMark");
	game.Start();
	Pass(0.1f);
	EXPECT_FALSE(mark.IsActive());
	// Being in battle is what activates this sequence; until then the mark under the hero stays
	// hidden.
	Hero.State().Attributes().TryApply(UnitAttribute::InBattle);
	Pass(0.1f);
	EXPECT_TRUE(mark.IsActive());
	EXPECT_GT(mark.LocalScale().x, 1) << "it calls";
	// The sequence is completed by using the skill itself, so no attribute is set by hand here.
	Hero.CombatManager().ActiveSkills().Get("KorvexEvade")->Use(ButtonState::Press, {});
	Pass(0.1f);
	EXPECT_FALSE(mark.IsActive());
	EXPECT_TRUE(Game.Get<ITutorialService>()->IsSequenceCompleted(TutorialSequenceId("EvadeSkill")));
}
