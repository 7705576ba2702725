/*
 * Tests how an AnimationPlayer moves an object and calls its events. Clips are built in code,
 * frames of a fixed length run, and then positions, members, rings and log lines are compared. The
 * fixture puts the player and a Gong on the same object, so a clip's events reach the Gong by
 * method name and its curves reach Loudness by member name. Time comes from the frames and, in one
 * test, from the caller as well.
 */
#include "engine/animation/AnimationPlayer.h"

#include "base/Context.h"
#include "base/Log.h"
#include "engine/animation/ClipListener.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/Light.h"
#include "engine/scene/Scenes.h"
#include "tests/ErrorOf.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// The slopes at both keys equal the rise over the one second between them, which keeps the line
// straight: Straight(0, 2) gives 1 at half a second.
Curve Straight(float from, float to)
{
	return {CurveKey{0, from, 0, to - from}, CurveKey{1, to, to - from, 0}};
}

std::shared_ptr<AnimationClip> ClipOf(const std::string& name, bool isLooping = false)
{
	auto clip = std::make_shared<AnimationClip>();
	clip->Name = name;
	clip->IsLooping = isLooping;
	clip->Events = {{.Time = 0, .Method = "Ring"}, {.Time = 0.5f, .Method = "Ring"}};
	return clip;
}

class Gong : public Component, public ClipListener
{
public:
	float Loudness = 0;

	int Rings = 0;
	void Ring() { ++Rings; }

	CALLED_BY_CONTENT(Ring)

	DESCRIBED(Gong)
};

struct AnimationPlayerTest : testing::Test
{
	// Must stay the first member: those below are initialised after it, in order, and start from
	// the Current() objects.
	Context Fresh;
	std::vector<LogLine>& Logged = Log::Current().KeepLines();
	SceneObject& Tower = Scenes::Current().Create("Tower");
	AnimationPlayer& Player = Tower.Add<AnimationPlayer>();
	Gong& Sound = Tower.Add<Gong>();

	void RunFrames(int count, float seconds = 0.25f)
	{
		for (int i = 0; i < count; ++i)
			FrameLoop::Current().RunFrame(seconds);
	}
};

} // namespace

// A curve finds Loudness by this description. Colour isn't in it, so the first test expects a log
// line for that one.
DESCRIBE_DERIVED(Gong, Component, Loudness)

TEST_F(AnimationPlayerTest, PlaysAClipByNameAndMovesWhatItNames)
{
	SceneObject& hand = Scenes::Current().Create("Hand", &Tower);
	hand.SetLocalPosition({7, 0, 0});
	auto clip = ClipOf("Strike");
	clip->Objects = {{.Path = "Hand", .Position = {.y = Straight(0, 2)}, .Rotation = {.y = Straight(0, 90)}}};
	clip->Members = {{.Component = "Gong", .Member = "Loudness", .Curve = Straight(0, 1)},
		{.Component = "Gong", .Member = "Colour"},
		{.Path = "Foot", .Component = "Gong", .Member = "Loudness"}};
	Player.Clips = {ClipOf("Rest"), clip};

	Player.Play("Strike");
	RunFrames(2);
	EXPECT_TRUE(Player.IsPlaying());
	EXPECT_EQ(hand.LocalPosition(), Vector3(7, 1, 0)) << "without the axis that has no keys";
	EXPECT_EQ(hand.LocalRotation(), Quaternion::FromAxis(Vector3::Up, 45));
	EXPECT_EQ(Sound.Loudness, 0.5f);
	EXPECT_EQ(Sound.Rings, 2);
	RunFrames(2);
	EXPECT_FALSE(Player.IsPlaying());
	EXPECT_EQ(Sound.Loudness, 1) << "it stays as the clip's end left it";

	EXPECT_EQ(ErrorOf([&] { Player.Play("Sing"); }), "Tower has no clip Sing.");
	ASSERT_EQ(Logged.size(), 2u) << "once, and the rest of the clip plays";
	EXPECT_EQ(Logged[0].Message, "There is no Gong.Colour, which the clip Strike moves.");
	EXPECT_EQ(Logged[1].Message, "There is no Foot, which the clip Strike moves.");
}

TEST_F(AnimationPlayerTest, LoopsUntilItIsStoppedOrDisabled)
{
	Player.Clip = ClipOf("Swing", true);
	Player.Play();
	RunFrames(1);
	// Three and a half seconds have passed after this, with rings at 0, 0.5, 1 and so on up to
	// 3.5, which makes eight.
	RunFrames(1, 3.25f);
	EXPECT_EQ(Sound.Rings, 8) << "long frames leave nothing out";
	Player.Stop();
	RunFrames(10);
	EXPECT_EQ(Sound.Rings, 8);
	Player.Play();
	Tower.SetActive(false);
	EXPECT_FALSE(Player.IsPlaying());
}

// As windows do it, which go on while the game is paused.
TEST_F(AnimationPlayerTest, SomeoneElseMaySetTheTime)
{
	FrameLoop& frame = FrameLoop::Current();
	for (float scale : {0.0f, 1.0f})
	{
		frame.Time().SetTimeScale(scale);
		Sound.Rings = 0;
		Player.Clip = ClipOf("Swing");
		Player.Play();
		for (float time : {0.0f, 0.4f, 0.8f})
		{
			// At scale 0 the frames add nothing, so the ring at 0.5 is passed by the step from 0.4
			// to 0.8. At scale 1 the frame passes it too, and it must still count once.
			Player.SetNormalizedTime(time);
			Player.Sample();
			RunFrames(1, 0.4f);
		}
		EXPECT_EQ(Sound.Rings, 2) << "at time scale " << scale;
	}
}

TEST_F(AnimationPlayerTest, ShowsItsFirstMomentWithoutPlaying)
{
	auto clip = ClipOf("Glow");
	clip->Members = {{.Component = "Gong", .Member = "Loudness", .Curve = Straight(3, 1)}};
	Player.Clip = clip;
	Player.Rewind();
	Player.Sample();
	EXPECT_EQ(Sound.Loudness, 3);
	EXPECT_FALSE(Player.IsPlaying());
}
