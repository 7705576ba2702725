/*
 * Checks the help that heroes get with jumping at the edge of a roof: a leap that starts by
 * itself, a dash out of a jump, and a held button that is let go for the player. The fixture
 * builds the roof, PutOnRoof sets a hero on it, and HoldJump presses the shared "Jump" input and
 * reports when it was released.
 */
#include "engine/assets/Assets.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/InputStates.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

// A roof of 8 m, and heroes who run over its edge.
struct JumpAssistTest : UnitWorld
{
	static constexpr float Roof = 5;

	JumpAssistTest()
	{
		SceneObject& roof = Scenes::Current().Create("Roof");
		roof.SetLayer(Layers::Current().Find("Environment"));
		// The box is centred at half its height, so its upper side is at 5, and it reaches from z
		// = -34 to -26.
		roof.SetPosition({0, Roof / 2, -30});
		roof.Add<BoxCollider>().Size = Vector3(6, Roof, 8);
		Pass(0.1f);
	}

	IUnit& PutOnRoof(std::string_view hero)
	{
		IUnit& unit = SpawnHero(hero);
		// Half a metre from the rear edge, which leaves 7.5 m to run.
		unit.Body().Transform().SetPosition({0, Roof + 0.05f, -33.5f});
		Pass(0.3f);
		return unit;
	}

	// For so long, with his button held. Answers after how many seconds it was let go; below 0 it wasn't.
	float HoldJump(IUnit& unit, float seconds, bool isRunning)
	{
		InputActionState& button = Get<IInputManager>().States().GetActionState("Jump");
		float letGo = -1, time = 0;
		const Subscription release = button.OnSetState.Subscribe([&](std::string_view, ButtonState state, float) {
			if (letGo < 0 && state == ButtonState::Release)
				letGo = time;
		});
		button.SetState(ButtonState::Press);
		for (; time < seconds; time += 1.0f / 60)
		{
			if (isRunning)
				Run(unit, {0, 1}, 1.0f / 120);
			else
				Pass(1.0f / 60);
		}
		// Copied before the button is released here, so that this release can't turn a -1 into a
		// time.
		const float answer = letGo;
		button.Release();
		return answer;
	}
};

} // namespace

TEST_F(JumpAssistTest, ZuveruzoJumpsByHimselfWhereTheRoofEnds)
{
	IUnit& hero = PutOnRoof("Zuveruzo");
	IActiveSkill& jump = *hero.CombatManager().ActiveSkills().Get("ZuveruzoLeap");
	int jumps = 0;
	const Subscription begun = jump.OnSetStatus().Subscribe([&](SkillStatus status) { jumps += status == SkillStatus::Running; });
	float highest = 0;
	for (int i = 0; i < 100; ++i)
	{
		Run(hero, {0, 1}, 1.0f / 120);
		highest = std::max(highest, hero.Body().Position().y);
	}
	EXPECT_EQ(jumps, 1);
	// Merely running over the edge would not lift him above 5; beyond 6 he must have jumped.
	EXPECT_GT(highest, Roof + 1);

	hero.Body().Destroy();
	Pass(0.1f);
	IUnit& another = PutOnRoof("Zuveruzo");
	IActiveSkillsManager& skills = another.CombatManager().ActiveSkills();
	IActiveSkill& rain = skills.Add(Assets::Current().Get<ActiveSkillModel>("ZuveruzoShieldRain"));
	SpawnEnemy("Brute", {0, 0, 10});
	// Two metres before the edge, so that the skill is still running when he gets there.
	while (another.Body().Position().z < -28)
		Run(another, {0, 1}, 1.0f / 120);
	rain.Use(ButtonState::Press, {});
	while (rain.Status() == SkillStatus::Running)
		Run(another, {0, 1}, 1.0f / 120);
	EXPECT_LT(another.Body().Position().y, Roof) << "he runs over the edge";
	EXPECT_EQ(skills.Get("ZuveruzoLeap")->Status(), SkillStatus::Inactive) << "he goes on with what he has paid for";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(JumpAssistTest, ZuveruzoChargesOutOfAnyJump)
{
	IUnit& hero = PutOnRoof("Zuveruzo");
	IActiveSkillsManager& skills = hero.CombatManager().ActiveSkills();
	skills.Get("ZuveruzoLeap")->Use(ButtonState::None, {});
	Pass(0.3f);
	hero.CombatManager().SkillTaskManager().HandleEvent("Dash", ButtonState::Press, 0);
	EXPECT_EQ(skills.RunningSkill(), skills.Get("ZuveruzoCharge"));
}

TEST_F(JumpAssistTest, AHeldButtonIsLetGoWhenThereIsNothingLeftToGain)
{
	IUnit& hero = PutOnRoof("Varu");
	// Held for 1.3 s, but let go for him after about 1 s. The hold of 0.5 s below is over before
	// that and answers -1.
	EXPECT_NEAR(HoldJump(hero, 1.3f, false), 1, 0.05f);
	Pass(2);
	EXPECT_EQ(HoldJump(hero, 0.5f, false), -1) << "the player was first";
	Pass(2);

	hero.State().Attributes().TryApply(UnitAttribute::ControlledByJoystick);
	// The same hold while he runs off the roof has to be let go sooner than in a jump on the spot.
	const float atEdge = HoldJump(hero, 1.3f, true);
	EXPECT_GT(atEdge, 0.3f);
	EXPECT_LT(atEdge, 0.95f);
	EXPECT_THAT(Complaints(), IsEmpty());
}
