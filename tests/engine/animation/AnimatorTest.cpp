/*
 * Tests the Animator with a boxer loaded from content: parameters are set, frames run, and the
 * state, the root motion and the events told are compared. Events of the clips call methods of the
 * Boxer component, which append to one shared list that the tests empty as they read it. State
 * behaviours from content act on the animator when a state begins or ends. Most timing rests on
 * frames of a quarter of a second, where the frame that uses a trigger starts the clip and the
 * following ones move it on. The last test checks a controller's rules without an engine.
 */
#include "engine/animation/Animator.h"

#include "base/Log.h"
#include "base/records/Copy.h"
#include "base/text/Format.h"
#include "engine/Engine.h"
#include "engine/animation/ClipListener.h"
#include "engine/assets/Assets.h"
#include "engine/audio/AudioClip.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"
#include "tests/Allocations.h"
#include "tests/ErrorOf.h"

// The boxer, his rules and his clips stand in tests/content/animation.

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// It outlives each test and each boxer, so it can be read after the object is gone, and the
// fixture has to clear it.
std::vector<std::string> told;

// Hears what its clips call, and does what a test asks for.
class Boxer : public Component, public ClipListener, public IIkPass
{
public:
	std::function<void()> WhenHit;

	// Records before it calls WhenHit, which may switch off or destroy this very object.
	void Hit()
	{
		told.push_back("hit");
		if (WhenHit)
			WhenHit();
	}
	void Say(const std::string& text) { told.push_back(text); }
	void Sound(const std::shared_ptr<const AudioClip>& clip)
	{
		told.push_back(Format("{0} seconds", clip->Length));
	}
	void OnAnimatorIk(int layer) override { IkLayer = layer; }

	int IkLayer = -1;

	CALLED_BY_CONTENT(Hit, Say, Sound)

	DESCRIBED(Boxer)
};

// Shows a part of the object during its state.
class ShowChild : public AnimatorStateBehaviour
{
public:
	std::string Child;

	// The behaviour is const and keeps nothing about who is in the state; what it changes is the
	// object of the animator it is given.
	void Enter(Animator& animator, int) const override { Show(animator, true); }
	void Exit(Animator& animator, int) const override { Show(animator, false); }
	void Show(const Animator& animator, bool isShown) const
	{
		animator.Object().FindChild(Child)->SetActive(isShown);
	}

	DESCRIBED(ShowChild)
};

// Goes on to another state as soon as its own begins.
class PassOn : public AnimatorStateBehaviour
{
public:
	std::string To;

	// Calls Play while the animator is still entering this state, so a change must be able to
	// begin inside another one.
	void Enter(Animator& animator, int layer) const override { animator.Play(To, layer); }

	DESCRIBED(PassOn)
};

struct AnimatorTest : testing::Test
{
	// Comes first because its content must be loaded before the template can be fetched for Body,
	// from which Listener is then found.
	Engine Run{{.Content = {"tests/content/animation"}}};
	std::vector<LogLine>& Logged = Log::Current().KeepLines();
	Animator& Body = Scenes::Current().Instantiate(*Assets::Current().Get<Animator>("Boxer"));
	Boxer& Listener = *Body.Object().Find<Boxer>();

	AnimatorTest() { told.clear(); }

	// In frames of a quarter of a second.
	std::vector<std::string> ToldAfter(int frames)
	{
		Run.Frames(frames, 0.25f);
		// Hands over the list and leaves an empty one, so the next expectation sees just what came
		// after this one.
		return std::exchange(told, {});
	}

	bool IsIn(AnimatorKey state, int layer = 0) { return Body.State(layer).NameHash == state.Hash; }
};

} // namespace

DESCRIBE_DERIVED(Boxer, Component)
DESCRIBE_DERIVED(ShowChild, AnimatorStateBehaviour, Child)
DESCRIBE_DERIVED(PassOn, AnimatorStateBehaviour, To)

TEST_F(AnimatorTest, ATriggerStartsAClipThatCallsItsEventsInTime)
{
	Run.Frames(3, 0.25f);
	EXPECT_TRUE(IsIn("Idle"));
	// The next frame uses the trigger and leaves the clip at 0. The frames after it stand at 0.25,
	// 0.5, 0.75 and 1, which is why the hit comes with the third and the end with the fifth.
	Body.SetTrigger("Punch");
	EXPECT_THAT(ToldAfter(1), IsEmpty()) << "the clip's time begins with this frame";
	EXPECT_TRUE(IsIn("Punch0"));
	EXPECT_FALSE(Body.GetBool("Punch")) << "used";
	EXPECT_THAT(ToldAfter(1), ElementsAre("ha"));
	EXPECT_THAT(ToldAfter(1), ElementsAre("hit")) << "half a second later";
	EXPECT_THAT(ToldAfter(1), IsEmpty());
	EXPECT_THAT(ToldAfter(1), ElementsAre("done"));
	EXPECT_TRUE(IsIn("Idle")) << "what follows it";
	EXPECT_THAT(ToldAfter(10), IsEmpty());
}

TEST_F(AnimatorTest, AnEventComesWithTheFrameInWhichAFlowHasWaitedAsLong)
{
	double triggered = 0;
	double hit = 0;
	Listener.WhenHit = [&] { hit = FrameLoop::Current().Time().Time(); };
	Run.Frames(7, 0.031f);
	// The trigger is used by the next frame, so the clip starts one frame from now. Sixteen frames
	// of 0.031 make 0.496, too little for the hit at 0.5, so it comes with the seventeenth, at
	// 0.527.
	triggered = FrameLoop::Current().Time().Time() + 0.031f;
	Body.SetTrigger("Punch");
	Run.Frames(100, 0.031f);
	EXPECT_GE(hit, triggered + 0.5);
	EXPECT_LT(hit, triggered + 0.5 + 0.031);
}

TEST_F(AnimatorTest, AVariantIsChosenByItsNumber)
{
	Body.SetInt("PunchId", 1);
	Body.SetTrigger("Punch");
	EXPECT_THAT(ToldAfter(7), ElementsAre("7 seconds"));
	EXPECT_THAT(Logged, IsEmpty());
	// The eighth frame reaches an event that no component answers, which costs a log line and not
	// an exception.
	Run.Frames(1, 0.25f);
	ASSERT_EQ(Logged.size(), 1u);
	EXPECT_EQ(Logged[0].Message, "Content calls Dance, which nobody here has.");

	Body.SetInt("PunchId", 2);
	Body.SetTrigger("Punch");
	Run.Frames(5, 0.25f);
	EXPECT_TRUE(IsIn("Idle"));
	EXPECT_TRUE(IsIn("Angry", 1)) << "each layer has rules of its own";
}

TEST_F(AnimatorTest, AStatePlaysTheClipOfItsNumberAndFollowsIt)
{
	// Mood is 3 here, the value it also returns to in StateIsForgottenOrKeptWhileDisabled.
	Body.SetTrigger("Block");
	Run.Frames(1);
	EXPECT_EQ(Body.State().Clip->Name, "Stride") << "there is none for 3";
	Body.SetInt("Mood", 2);
	Run.Frames(1);
	EXPECT_EQ(Body.State().Clip->Name, "Hook");
	// Another number swaps the clip within the same state and starts it at 0. The four frames
	// below reach 0.75, and the three after them pass the end.
	Body.SetInt("Mood", 1);
	EXPECT_THAT(ToldAfter(4), ElementsAre("ha", "hit")) << "from its beginning";
	Run.Frames(3, 0.25f);
	EXPECT_TRUE(IsIn("Idle"));
}

TEST_F(AnimatorTest, WhoStartsToRunAndStrikesInOneFrameStrikesInThatFrame)
{
	Body.SetFloat("Speed", 1);
	Body.SetTrigger("Punch");
	Run.Frames(1);
	EXPECT_TRUE(IsIn("Punch0"));
}

TEST_F(AnimatorTest, ATriggerWaitsUntilItIsUsedOrReset)
{
	Body.SetInt("PunchId", 9);
	Body.SetTrigger("Kick");
	Run.Frames(5);
	EXPECT_TRUE(Body.GetBool("Kick")) << "the controller doesn't know it, but it is kept";
	Body.ResetTrigger("Kick");
	EXPECT_FALSE(Body.GetBool("Kick"));
}

TEST_F(AnimatorTest, TheSameClipCanBeTriggeredAgain)
{
	Body.SetTrigger("Punch");
	EXPECT_THAT(ToldAfter(3), ElementsAre("ha", "hit"));
	// The first clip stands at half a second here. Starting over must give its first events again;
	// merely going on would give the later one.
	Body.SetTrigger("Punch");
	EXPECT_THAT(ToldAfter(3), ElementsAre("ha", "hit"));
}

TEST_F(AnimatorTest, ABoolLeadsThereAndBack)
{
	Body.SetBool("Falling", true);
	Run.Frames(1);
	EXPECT_TRUE(IsIn("Fall"));
	Run.Frames(5);
	EXPECT_TRUE(IsIn("Fall"));
	Body.SetBool("Falling", false);
	// Applies the rules without running a frame, so the state can be read right after it.
	Body.Refresh();
	EXPECT_TRUE(IsIn("Idle")) << "at once";
}

TEST_F(AnimatorTest, WhoeverIsFastEnoughRunsAsFastAsHeIs)
{
	Body.SetFloat("Speed", 0.05f);
	Run.Frames(1);
	EXPECT_TRUE(IsIn("Idle"));
	Body.SetFloat("Speed", 9);
	Run.Frames(1);
	EXPECT_TRUE(IsIn("Idle")) << "both bounds count";
	Body.SetFloat("Speed", 1);
	Run.Frames(1);
	EXPECT_TRUE(IsIn("Run"));
	EXPECT_THAT(ToldAfter(4), ElementsAre("step"));
	// Speed opens the way to the state and also sets the pace of its clip: one second holds one
	// step at 1 and two at 2.
	Body.SetFloat("Speed", 2);
	EXPECT_THAT(ToldAfter(4), ElementsAre("step", "step"));
	Body.SetFloat("Speed", 0);
	Run.Frames(1);
	EXPECT_TRUE(IsIn("Idle"));
}

TEST_F(AnimatorTest, AParameterSaysHowFarAndWhichWayAClipTurns)
{
	Body.AppliesRootMotion = true;
	Body.SetFloat("Speed", 1);
	Body.SetFloat("Side", -0.5f);
	Run.Frames(1);
	Run.Frames(2, 0.25f);
	EXPECT_EQ(Body.Object().Rotation(), Quaternion::FromAxis(Vector3::Up, -10));
}

TEST_F(AnimatorTest, WhatIsSetBeforeItIsEnabledCounts)
{
	auto& early = Scenes::Current().Instantiate(*Assets::Current().Get<Animator>("Boxer"), {.IsActive = false});
	EXPECT_TRUE(early.IsInitialized());
	// Set while the object has not yet been active. Its first activation must keep this, although
	// switching an object off and on again resets parameters by default.
	early.SetBool("Falling", true);
	early.Object().SetActive(true);
	Run.Frames(1);
	EXPECT_EQ(early.State().NameHash, AnimatorKey("Fall").Hash);
}

TEST_F(AnimatorTest, AHandlerMayInterruptDisableOrDestroy)
{
	Listener.WhenHit = [&] { Body.Play("Idle"); };
	Body.SetTrigger("Punch");
	EXPECT_THAT(ToldAfter(20), ElementsAre("ha", "hit"));

	Listener.WhenHit = [&] { Body.Object().SetActive(false); };
	Body.SetTrigger("Punch");
	EXPECT_THAT(ToldAfter(1), IsEmpty());
	// Five seconds pass all events of the clip in one frame, so the handler switches the object
	// off between two of them and the rest must not be called.
	Run.Frames(1, 5);
	EXPECT_THAT(std::exchange(told, {}), ElementsAre("ha", "hit")) << "not the last event of that frame";

	Body.Object().SetActive(true);
	// Body and Listener can't be relied on after this hit, so only the log is looked at
	// afterwards.
	Listener.WhenHit = [&] { Body.Object().Destroy(); };
	Body.SetTrigger("Punch");
	Run.Frames(1);
	Run.Frames(1, 5);
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(AnimatorTest, SpeedPauseAndUnscaledTimeCount)
{
	// Twice the speed makes a frame worth half a second of the clip: the second frame reaches the
	// hit, and one more, once unscaled time counts, reaches the end.
	Body.Speed = 2;
	Body.SetTrigger("Punch");
	EXPECT_THAT(ToldAfter(2), ElementsAre("ha", "hit"));
	FrameLoop::Current().Time().SetTimeScale(0);
	EXPECT_THAT(ToldAfter(20), IsEmpty());
	Body.IsUnscaled = true;
	EXPECT_THAT(ToldAfter(1), ElementsAre("done"));
}

TEST_F(AnimatorTest, RootMotionIsToldAndMovesTheObjectOnlyIfItMay)
{
	SceneObject& object = Body.Object();
	object.SetRotation(Quaternion::FromAxis(Vector3::Up, 90));
	Body.SetTrigger("Punch");
	Run.Frames(2, 0.25f);
	EXPECT_EQ(Body.DeltaPosition(), Vector3(0.5f, 0, 0));
	EXPECT_EQ(object.Position(), Vector3::Zero);
	EXPECT_EQ(Body.RootPosition(), Vector3(0.5f, 0, 0));
	EXPECT_EQ(Body.RootRotation(), object.Rotation());
	// Each quarter of a second goes half a unit forward, which is along x after the turn by 90
	// degrees. The first half was only told; two frames now reach 1 and the last quarter of the
	// clip 1.5.
	Body.AppliesRootMotion = true;
	Run.Frames(2, 0.25f);
	EXPECT_EQ(object.Position(), Vector3(1, 0, 0));
	Run.Frames(5, 0.25f);
	EXPECT_EQ(Body.DeltaPosition(), Vector3::Zero);
	EXPECT_EQ(object.Position(), Vector3(1.5f, 0, 0));
}

TEST_F(AnimatorTest, WhoHasNothingToPlayStandsStill)
{
	auto rules = std::make_shared<AnimatorController>();
	rules->Parameters = {{.Name = "Jump"}};
	AnimatorLayer& layer = rules->Layers.Add({});
	layer.States.Add({.Name = "Rest"});
	AnimatorState& jump = layer.States.Add({.Name = "Jump", .Clip = Assets::Current().Get<AnimationClip>("Jab"), .Next = "Rest"});
	jump.When = {{"Jump above", 0.5f}};
	Body.Controller = rules;
	Body.SetFloat("Jump", 1);
	Run.Frames(1);
	// Otherwise the rule of the Jump state would still hold when its clip ends. Rest has no clip,
	// and the motion of the last one must not linger there.
	Body.SetFloat("Jump", 0);
	Run.Frames(5, 0.25f);
	EXPECT_TRUE(IsIn("Rest"));
	EXPECT_EQ(Body.DeltaPosition(), Vector3::Zero);
}

TEST_F(AnimatorTest, StateIsForgottenOrKeptWhileDisabled)
{
	EXPECT_TRUE(Body.IsInitialized());
	Body.SetInt("Mood", 5);
	Body.SetTrigger("Punch");
	Run.Frames(2, 0.25f);
	Body.Object().SetActive(false);
	Body.Object().SetActive(true);
	EXPECT_TRUE(IsIn("Idle"));
	EXPECT_EQ(Body.GetInt("Mood"), 3);

	Body.SetTrigger("Punch");
	Run.Frames(3, 0.25f);
	told.clear();
	Body.KeepsStateWhenDisabled = true;
	Body.Object().SetActive(false);
	// These frames must not count: the clip stands at 0.5 before them and needs two more
	// afterwards to reach its end at 1.
	Run.Frames(3, 0.25f);
	Body.Object().SetActive(true);
	EXPECT_THAT(ToldAfter(2), ElementsAre("done"));
}

TEST_F(AnimatorTest, ANewControllerBeginsAnewAndCanTakeOverWhatWas)
{
	Body.SetInt("Mood", 5);
	Body.SetLayerWeight(1, 1);
	Run.Frames(1);
	// An equal controller in a new object is enough to begin anew: weight and Mood fall back to
	// the authored 0.5 and 3 without a frame.
	Body.Controller = CopyOf(*Body.Controller).Share();
	EXPECT_EQ(Body.LayerWeight(1), 0.5f);
	EXPECT_EQ(Body.GetInt("Mood"), 3);
	EXPECT_EQ(Body.Controller->Parameters[0].Name, "Punch");
	// Play changes the state at once, so the next frame already moves it on from 0.8, unlike a
	// trigger, whose first frame leaves the clip at its start.
	Body.Play("Punch1", 0, 0.8f);
	Run.Frames(1, 0.25f);
	EXPECT_NEAR(Body.State().NormalizedTime, 0.8f + 0.125f, 1e-5);
	EXPECT_EQ(ErrorOf([&] { Body.Play("Sing"); }), "Boxer(Clone) has no such state to play.");
	EXPECT_EQ(ErrorOf([&] { Body.Play("Idle", 2); }), "Boxer(Clone) has no layer 2.");
}

TEST_F(AnimatorTest, StatesMayDoMoreThanPlayClips)
{
	SceneObject& hips = *Body.Object().FindChild("Hips");
	hips.SetActive(false);
	Body.SetTrigger("Sit");
	Run.Frames(1);
	EXPECT_TRUE(IsIn("Rest")) << "the first one passes on";
	EXPECT_TRUE(hips.IsActive());
	Body.Play("Idle");
	// Leaving the state hides the hips within the call to Play, before another frame runs.
	EXPECT_FALSE(hips.IsActive());
}

TEST_F(AnimatorTest, BonesAndHoldsAreFound)
{
	EXPECT_EQ(Body.FindBone(HumanBone::LeftHand)->Path(), "Boxer(Clone)/Hips/Chest/LeftHand");
	EXPECT_EQ(Body.FindBone(HumanBone::Head), nullptr);
	Run.Frames(1);
	EXPECT_EQ(Listener.IkLayer, 1) << "the layer that asks for it";
	Body.Ik(IkGoal::LeftHand).PositionWeight = 1;
	EXPECT_EQ(Body.Ik(IkGoal::RightHand).PositionWeight, 0);
}

TEST_F(AnimatorTest, FramesNeedNoMemory)
{
	Body.SetTrigger("Punch");
	// A first punch lets whatever grows on first use do so before the count. The list gets its
	// room ahead too, so that recording events isn't counted.
	Run.Frames(30, 0.1f);
	told.reserve(100);
	told.clear();
	// The result is dropped because this call just starts a new count, which the next one reads.
	CountAllocations();
	Body.SetTrigger("Punch");
	Body.SetFloat("PunchId", 0);
	Run.Frames(30, 0.1f);
	EXPECT_EQ(CountAllocations(), 0);
	EXPECT_EQ(told.size(), 3u);
}

TEST(AnimatorController, RefusesWhatItCantFollow)
{
	AnimatorController rules;
	// Begins with an empty list, so that index 0 below is surely the layer added here.
	rules.Layers = List<AnimatorLayer>();
	AnimatorState state;
	state.Name = "Idle";
	state.Next = "Sleep";
	AnimatorLayer layer;
	layer.States.Add(std::move(state));
	rules.Layers.Add(std::move(layer));
	EXPECT_EQ(ErrorOf([&] { rules.Check(); }), "There is no state Sleep to change to.");
	// Each step from here mends what the last Check refused, so the next one gets as far as the
	// following mistake.
	rules.Layers[0].States[0].Next = "Idle";
	rules.Layers[0].States[0].When = {{"Tired", 1.0f}};
	EXPECT_EQ(ErrorOf([&] { rules.Check(); }), "There is no parameter Tired.");
	rules.Parameters.Add({.Name = "Tired"});
	EXPECT_EQ(ErrorOf([&] { rules.Check(); }),
		"The float Tired is hardly ever exactly 1: say \"Tired above\" or \"Tired below\".");
	rules.Layers[0].States[0].When = {{"Tired above", 1.0f}};
	rules.Check();
}
