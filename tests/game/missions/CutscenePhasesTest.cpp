/*
 * Runs single mission phases that play a cutscene, an animation or a fade, and checks that the
 * units, the camera and the screen are given back however the phase ends. Begin prepares a phase
 * from its config, Enter starts it, IsOver tells that it has completed, and Clear takes away what
 * remains. The cutscenes are played by the living units themselves, so the tests look at their
 * clips and positions. ExpectNothingIsLeft is the common check after a cutscene.
 */
#include "engine/animation/Animator.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/scene/Scenes.h"
#include "game/camera/CameraType.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/flow/ICutsceneManager.h"
#include "game/missions/phases/CutscenePhases.h"
#include "game/missions/phases/SetActiveScreenPhase.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"
#include "tests/game/missions/PhaseWorld.h"
#include "ui/battle/vignettes/CinematicFadePopupView.h"

using namespace rooftop;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

struct CutscenePhasesTest : PhaseWorld
{
	void Play(const char* cutscene, float duration = 0)
	{
		auto config = std::make_shared<TimelineCutscenePhaseConfig>();
		config->CutsceneId = GameObjectAssetId(cutscene);
		// With a duration the phase completes when that time is up, even if the cutscene still
		// plays. Without one it completes with the cutscene.
		config->CompletePhaseLoop = duration > 0;
		config->TimeUntilMissionCompletion = duration;
		config->Place = Place;
		Begin(config);
		// Leaves a moment for preparation between Begin and Enter.
		Pass(0.1f);
		Phase->Enter();
	}

	static std::string ClipOf(IUnit& unit) { return unit.Skin().Transform()->Find<Animator>()->State().Clip->Name; }

	// He obeys, stands in no cutscene, and the player looks at him.
	void ExpectNothingIsLeft()
	{
		EXPECT_FALSE(Hero.State().Attributes().Has(UnitAttribute::CinematicPlaying));
		EXPECT_TRUE(Get<ICameraManager>().GetCamera(CameraType::Game)->IsActive());
		const SceneObject* parent = ObjectOf(Hero).Parent();
		EXPECT_EQ(parent, _parent);
		const Vector3 before = Hero.Body().Position();
		// Running for a second shows that input really moves him again, which the attributes alone
		// would not prove.
		Run(Hero, {1, 0}, 1);
		EXPECT_GT(Distance(before, Hero.Body().Position()), 1);
	}

	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Boss = SpawnEnemy("BossForeman", {0, 0, 15});
	Ref<SceneObject> Place = Hero.Body().Transform();

private:
	// Remembered before a cutscene begins, to notice if one leaves him under another object. It
	// needs Hero, so it must stay declared after him.
	const SceneObject* _parent = ObjectOf(Hero).Parent();
};

} // namespace

TEST_F(CutscenePhasesTest, LivingPeoplePlayThemselvesAndGoOnFromThere)
{
	// Kept as a value because the hero walks during the cutscene, and the distances below are
	// measured from where he stood.
	const Vector3 place = Hero.Body().Position();
	Play("ForemanEntrance");
	Pass(2);
	EXPECT_FALSE(IsOver);
	EXPECT_FALSE(Get<ICameraManager>().GetCamera(CameraType::Game)->IsActive());
	EXPECT_NEAR(Boss.Body().Position().z - place.z, 8, 0.7f) << "on his way";
	EXPECT_EQ(ClipOf(Boss), "Walk");
	EXPECT_EQ(ClipOf(Hero), "Walk");
	Pass(1);
	EXPECT_NE(ClipOf(Hero), "Walk") << "he has arrived";
	Pass(1.5f);
	EXPECT_EQ(Boss.Animator().MovementSpeed(), 0);
	EXPECT_TRUE(IsOver);
	// The two end 8 apart, the hero 4 behind his old place and the boss 4 in front of it, and they
	// stay there when the cutscene is gone.
	EXPECT_NEAR(Hero.Body().Position().z - place.z, -4, 0.5f);
	EXPECT_NEAR(Boss.Body().Position().z - place.z, 4, 1);
	ExpectNothingIsLeft();
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(CutscenePhasesTest, AHeroWhoFollowsSomethingInItWalksThere)
{
	Play("NightRideEnds");
	Pass(2);
	EXPECT_EQ(ClipOf(Hero), "Walk");
	Pass(1.5f);
	EXPECT_TRUE(IsOver);
	EXPECT_EQ(Hero.Animator().MovementSpeed(), 0);
	ExpectNothingIsLeft();
}

TEST_F(CutscenePhasesTest, WhoeverFellWithHisLastEnemyGetsUp)
{
	// No health and Dying together make a hero who fell in the same moment as his last enemy.
	Hero.State().SetHealth(0);
	Hero.State().Attributes().TryApply(UnitAttribute::Dying);
	Play("ForemanEntrance");
	// Checked right after Enter, before a frame has passed, so he has to be revived at the start
	// of the phase.
	EXPECT_FALSE(IsDead(Hero)) << "or he would fall meanwhile";
	Pass(5);
	EXPECT_TRUE(IsOver);
	EXPECT_FALSE(IsDead(Hero));
	ExpectNothingIsLeft();
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(CutscenePhasesTest, WhateverEndsItNothingIsLeftOfIt)
{
	Play("ForemanEntrance", 1);
	Pass(1.5f);
	EXPECT_TRUE(IsOver) << "its time is over, and the cutscene goes on";
	// Completing the phase doesn't end the cutscene, which keeps the camera until Clear.
	EXPECT_FALSE(Get<ICameraManager>().GetCamera(CameraType::Game)->IsActive());
	Phase->Clear();
	ExpectNothingIsLeft();

	Play("ForemanEntrance");
	Pass(1);
	Phase->Clear(); // the mission is gone
	ExpectNothingIsLeft();

	Play("ForemanEntrance");
	Pass(1);
	// The phase must notice this at once, as no frame runs before the check.
	Get<ICutsceneManager>().ForceDestroyAllCutscenes();
	EXPECT_TRUE(IsOver);
	ExpectNothingIsLeft();

	Play("ForemanEntrance");
	// Comes directly after Enter, so the phase has to complete although its cutscene hardly
	// existed.
	Get<ICutsceneManager>().ForceDestroyAllCutscenes(); // before it has begun
	Pass(0.5f);
	EXPECT_TRUE(IsOver);
	ExpectNothingIsLeft();
	EXPECT_THAT(Complaints(), IsEmpty());

	// A missing actor costs one complaint and ends the phase, so that the mission isn't held up.
	Play("DazuEntrance"); // who isn't there
	Pass(0.5f);
	EXPECT_TRUE(IsOver);
	ExpectNothingIsLeft();
	EXPECT_THAT(Complaints(), SizeIs(1));
}

TEST_F(CutscenePhasesTest, AnotherHeroPlaysTheAnimationAgain)
{
	auto config = std::make_shared<PlayerPlayCinematicAnimationPhaseConfig>();
	config->Animation = {"Win", 0}; // 2 seconds
	Begin(config);
	Pass(0.1f);
	Phase->Enter();
	Pass(1.5f);
	EXPECT_TRUE(Hero.State().DisableMovementInput());
	IUnit& next = SpawnHero("Varu");
	// Three seconds have passed, more than the animation takes, but the new hero is only 1.5
	// seconds into his own. The 0.7 that follow bring him to 2.2, past its end.
	Pass(1.5f);
	EXPECT_FALSE(IsOver);
	EXPECT_TRUE(next.State().DisableSkillInput());
	// The hero who was replaced must not keep the lock on his input.
	EXPECT_FALSE(Hero.State().DisableMovementInput());
	Pass(0.7f);
	EXPECT_TRUE(IsOver);
	EXPECT_FALSE(next.State().DisableSkillInput());
	EXPECT_FALSE(next.State().Attributes().Has(UnitAttribute::CinematicPlaying));
}

TEST_F(CutscenePhasesTest, AMissionThatGoesLeavesNobodyInTheDark)
{
	const auto darkness = [] { return Scenes::Current().Find<CinematicFadePopupView>()->Overlay->Opacity; };
	for (bool startOnPrepare : {true, false})
	{
		PhaseConfigs phases;
		AddFadeOut(0.8f, startOnPrepare, phases);
		Begin(phases[0].Share());
		Pass(1);
		// The flag compares as 1 or 0. A fade that starts on prepare has finished its 0.8 seconds
		// before Enter, and the other has not begun.
		EXPECT_EQ(darkness(), startOnPrepare);
		Phase->Enter();
		Pass(1);
		EXPECT_TRUE(IsOver);
		EXPECT_EQ(darkness(), 1);
		// Clearing has to lift the darkness in both cases, because no later phase will do it when
		// the mission is gone.
		Phase->Clear();
		Pass(1);
		EXPECT_EQ(darkness(), 0);
	}
}
