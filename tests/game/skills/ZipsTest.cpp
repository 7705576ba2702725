/*
 * Sends the hero by web to a single goal and checks the flight, the ways it can end and the burst
 * that replaces it where there is no goal. The fixture switches off the scene's own handles, turns
 * the camera, puts up the goal and only then enables the scanner, so a test begins with the goal
 * ready to be found. Send goes through the task manager, which picks the skill that answers, while
 * CanStart asks a single skill without starting it. After moving the hero or the goal, tests let
 * some time pass before they ask again.
 */
#include "base/events/SignalBus.h"
#include "engine/assets/Assets.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/analytics/CustomAnalyticsSkillSignal.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/IWebPositionProvider.h"
#include "game/skills/SkillModel.h"
#include "game/skills/webs/WebHandle.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSignals.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

// Over an empty road, with one place to aim at.

namespace {

struct ZipsTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	// Both skills are taken from Hero, so he has to stay declared before them: members are
	// initialised in the order of their declaration.
	IActiveSkill& Zip = *Hero.CombatManager().ActiveSkills().Get("KorvexWebZip");
	IActiveSkill& Burst = *Hero.CombatManager().ActiveSkills().Get("KorvexWebZipInAir");
	WebHandle* Goal = nullptr;

	ZipsTest()
	{
		// With the scene's handles active the scanner could choose one of them instead of the
		// goal.
		Scenes::Current().FindObject("WebHandles")->SetActive(false);
		Get<ICameraManager>().SetTarget(Get<UnitTransformFollower>().FollowTransform());
		Get<ICameraManager>().SetCamera(CameraType::Game);
		Get<ICameraManager>().PlayerCamera()->SetAxisRotations({0, 0}); // up, over the street
		Pass(1);
		SceneObject& object = Scenes::Current().Create("Goal");
		object.SetPosition(Hero.Body().Position() + Vector3(0, 7, 18));
		object.SetLayer(Layers::Current().Find("WebInteraction"));
		object.Add<SphereCollider>().IsTrigger = true;
		Goal = &object.Add<WebHandle>(&Game.Engine.Services());
		Goal->IsAvailableForZipping = true;
		Get<IWebHandlesScanner>().Enable();
		Pass(0.1f);
	}

	void Send(ButtonState button) { Hero.CombatManager().SkillTaskManager().HandleEvent("WebZip", button, 0); }
	bool Has(UnitAttribute attribute) const { return Hero.State().Attributes().Has(attribute); }
	bool CanStart(IActiveSkill& skill) { return skill.IsAvailable("WebZip", ButtonState::Press); }
};

} // namespace

TEST_F(ZipsTest, FliesToWhatMovesAndIsCarriedAlong)
{
	std::vector<Vector3> told;
	const Subscription starts = Hero.Events().Subscribe<WebZipStartedSignal>(
		[&](const WebZipStartedSignal& signal) { told.push_back(signal.TargetPosition); });
	const Vector3 place = Goal->Position();
	Send(ButtonState::Press);
	// The start is told exactly once and at the press itself, with the place the goal has at that
	// moment.
	EXPECT_THAT(told, ElementsAre(place));
	Pass(0.3f);
	// Moved by 2 in mid-flight. He must end within 0.1 of the new place, so the flight has to
	// follow the handle and not the position it told at the start.
	Goal->Object().SetPosition(place + Vector3(2, 0, 0));
	while (Zip.Status() == SkillStatus::Running)
		Pass(1.0f / 60);
	EXPECT_LT(Distance(Hero.Body().Position(), Goal->Position()), 0.1f);
	EXPECT_EQ(Hero.State().WalkingSurface().Get(), &Goal->Object());
	EXPECT_TRUE(Has(UnitAttribute::OnPillar));
	EXPECT_TRUE(Hero.Body().Gravity());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ZipsTest, WhereTheGoalHasGoneHeFallsDown)
{
	const Vector3 place = Goal->Position();
	Send(ButtonState::Press);
	Pass(0.3f);
	// The goal is switched off first and then put far away, so a flight that still followed it
	// would carry him off. He must come down within 12 of where it was, and the skill counts as a
	// success even so.
	Goal->Object().SetActive(false);
	Goal->Object().SetPosition({0, 0, 10000});
	Pass(4);
	EXPECT_EQ(Zip.Status(), SkillStatus::Success);
	EXPECT_TRUE(Hero.State().IsOnGround());
	EXPECT_FALSE(Has(UnitAttribute::OnPillar));
	EXPECT_LT(Distance(Hero.Body().Position(), place), 12);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ZipsTest, WhoeverIsStoppedOnTheWayFallsLikeAnybody)
{
	Send(ButtonState::Press);
	Pass(0.5f);
	EXPECT_FALSE(Hero.Body().Gravity());
	Zip.Interrupt();
	// Checked before any time passes: the interruption itself must give back gravity and solidity,
	// not some later frame.
	EXPECT_TRUE(Hero.Body().Gravity());
	EXPECT_FALSE(Hero.Body().IsTrigger());
	Pass(3);
	EXPECT_TRUE(Hero.State().IsOnGround());
	EXPECT_FALSE(Has(UnitAttribute::OnPillar));
	Hero.Body().Transform().SetPosition({0, 0.02f, -30});
	Get<ICameraManager>().PlayerCamera()->SetAxisRotations({0, 0});
	Pass(1);
	EXPECT_TRUE(CanStart(Zip)) << "he looks for places again";
}

TEST_F(ZipsTest, TheButtonThatIsHeldLaunchesWhoeverHasLearntIt)
{
	Hero.CombatManager().PassiveSkills().Add(Assets::Current().Get<PassiveSkillModel>("KorvexZipLaunch"));
	for (const bool isHeld : {true, false})
	{
		SCOPED_TRACE(isHeld);
		int launches = 0;
		const Subscription boost = Hero.Events().Subscribe<CustomAnalyticsSkillSignal>([&] { ++launches; });
		ASSERT_TRUE(CanStart(Zip));
		Send(ButtonState::Press);
		// Sent in the same frame as the press, so the two rounds differ in nothing but this event.
		Send(isHeld ? ButtonState::Hold : ButtonState::Release);
		float highest = 0;
		bool hasPerched = false;
		for (int frame = 0; frame < 180; ++frame)
		{
			Pass(1.0f / 60);
			hasPerched |= Has(UnitAttribute::OnPillar);
			highest = std::max(highest, Hero.Body().Position().y);
		}
		// The bool is compared as a number: one launch if the button was held, none if it was
		// released.
		EXPECT_EQ(launches, isHeld);
		// A launch takes him more than 1 above the goal without perching. Otherwise he perches on
		// it and stays below that height.
		EXPECT_EQ(highest > Goal->Position().y + 1, isHeld) << highest;
		EXPECT_EQ(hasPerched, !isHeld);
		// Takes him back to the street for the next round, which can only begin once the goal is
		// found again.
		Hero.Body().Transform().SetPosition({0, 0.02f, -30});
		Pass(1);
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(ZipsTest, InTheAirHeBurstsAheadWhereThereIsNoPlace)
{
	EXPECT_FALSE(CanStart(Burst)) << "on the ground";
	Hero.Body().Transform().SetPosition({0, 20, -30});
	Pass(0.05f);
	// Exactly one of the two may start in the air, so the same button never has two answers.
	EXPECT_EQ(CanStart(Burst), !CanStart(Zip));
	Goal->Object().Destroy();
	// The goal is destroyed and the point already found is cleared as well, so that nothing is
	// left for the zip to aim at.
	Get<IWebPositionProvider>().ClearCurrentZipPoint();
	Pass(0.05f);
	EXPECT_FALSE(CanStart(Zip));
	ASSERT_TRUE(CanStart(Burst));
	const float start = Hero.Body().Position().z;
	Send(ButtonState::Press);
	Game.Engine.Frames(5, 0.1f);
	EXPECT_GT(Hero.Body().Position().z, start + 5);
	Pass(1);

	// However long a frame takes, he ends before the house.
	Burst.Reset();
	// He looks along -x from x = -4 and mustn't get beyond -8, even in steps of 0.2 s, where a
	// single one could carry him a long way.
	Hero.Body().Transform().SetPosition({-4, 8, 23});
	Hero.Body().SetForward({-1, 0, 0});
	Pass(0.05f);
	Send(ButtonState::Press);
	Game.Engine.Frames(10, 0.2f);
	EXPECT_GT(Hero.Body().Position().x, -8);
	EXPECT_THAT(Complaints(), IsEmpty());
}
