/*
 * Plays a timeline made of a light track and an activation track and checks what the tracks leave
 * on their targets at chosen moments. The fixture builds a player and a lamp; a test may add
 * tracks or bind other targets, then calls Play and drives time with RunFrames. The player passes
 * its time to the tracks, and LightTrack adds up its clips by weight and writes the sum to its
 * target. The fixture's tracks last 6 seconds, so a shorter track that a test adds can be watched
 * after its end.
 */
#include "engine/timeline/TimelinePlayer.h"

#include "base/Context.h"
#include "base/Log.h"
#include "engine/animation/ClipListener.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/Light.h"
#include "engine/scene/Scenes.h"
#include "engine/timeline/ActivationTrack.h"
#include "engine/timeline/AnimationTrack.h"
#include "engine/timeline/PartTrack.h"
#include "engine/timeline/PositionLinkTrack.h"
#include "tests/Allocations.h"
#include "tests/ErrorOf.h"

using namespace rooftop;

namespace {

// A track as the game writes one: a clip with something to show, and what mixes the clips.
struct LightClip : TimelineClip
{
	float Intensity = 0;

	DESCRIBED(LightClip)
};

class LightTrack : public TrackOf<Light, LightClip>
{
public:
	// Weights aren't divided by their sum, so a clip that eases in alone brightens from 0, and two
	// that cross blend into each other.
	void Show(double time) override
	{
		float sum = 0;
		for (const LightClip& clip : Clips)
			sum += clip.Intensity * clip.WeightAt(time);
		// A track may have no target; its clips then show nowhere.
		if (Target)
			Target->Intensity = sum;
	}

	DESCRIBED(LightTrack)
};

class ShoutListener : public Component, public ClipListener
{
public:
	int Shouts = 0;

	void Shout() { ++Shouts; }
	CALLED_BY_CONTENT(Shout)

	DESCRIBED(ShoutListener)
};

LightClip ClipOf(double start, double duration, double ease, float intensity)
{
	LightClip clip;
	clip.Start = start;
	clip.Duration = duration;
	clip.EaseIn = clip.EaseOut = ease;
	clip.Intensity = intensity;
	return clip;
}

struct TimelineTest : testing::Test
{
	// Has to come before the members that ask for Current().
	Context Fresh;
	Scenes& World = Scenes::Current();
	std::vector<LogLine>& Logged = Log::Current().KeepLines();
	TimelinePlayer& Player = World.Create("Cutscene").Add<TimelinePlayer>();
	Light& Lamp = World.Create("Lamp").Add<Light>();
	int Stops = 0;
	Subscription Listening = Player.Stopped.Subscribe([this] { ++Stops; });

	TimelineTest()
	{
		auto lights = Make<LightTrack>();
		lights->Target = Lamp;
		// The first clip covers 0 to 4 and the second 2 to 6, so the ease-out of one lies over the
		// ease-in of the other.
		lights->Clips = {ClipOf(0, 4, 2, 10), ClipOf(2, 4, 2, 20)};
		auto actives = Make<ActivationTrack>();
		actives->Target = Lamp.Object();
		// Ends at 5, a second before the lights, so a test can tell the lamp going off from the
		// player stopping.
		actives->Clips = {{.Start = 0, .Duration = 5}};
		Player.Tracks.Add(std::move(lights));
		Player.Tracks.Add(std::move(actives));
	}

	// Half a second is exact in binary, so times add up without rounding and can be compared with
	// EXPECT_EQ.
	void RunFrames(int count, float seconds = 0.5f)
	{
		for (int i = 0; i < count; ++i)
			FrameLoop::Current().RunFrame(seconds);
	}
};

} // namespace

DESCRIBE_DERIVED(LightClip, TimelineClip, Intensity)
DESCRIBE_DERIVED(LightTrack, TimelineTrack, Target, Clips)
DESCRIBE_DERIVED(ShoutListener, Component)

TEST_F(TimelineTest, TracksShowTheSameMomentUntilTheEnd)
{
	Player.Play();
	EXPECT_EQ(Lamp.Intensity, 0) << "the first moment at once";
	RunFrames(4);
	EXPECT_EQ(Player.Time(), 2);
	EXPECT_EQ(Lamp.Intensity, 10);
	RunFrames(2);
	EXPECT_EQ(Lamp.Intensity, 10 * 0.5f + 20 * 0.5f) << "one goes while the other comes";
	RunFrames(4);
	EXPECT_FALSE(Lamp.Object().IsActive());
	EXPECT_TRUE(Player.IsPlaying());
	RunFrames(2);
	EXPECT_FALSE(Player.IsPlaying());
	EXPECT_EQ(Stops, 1);
	RunFrames(2);
	EXPECT_EQ(Stops, 1);
}

TEST_F(TimelineTest, SkippingShowsTheLastMomentAndStopsWithTheNextFrame)
{
	Player.Play();
	RunFrames(2);
	EXPECT_EQ(Player.Time(), 1);
	EXPECT_EQ(Player.Duration(), 6);
	Player.SetTime(Player.Duration());
	// Shows the new time at once, but stopping is left to the next frame.
	Player.Evaluate();
	EXPECT_FALSE(Lamp.Object().IsActive());
	EXPECT_EQ(Stops, 0);
	RunFrames(1);
	EXPECT_EQ(Stops, 1);
	EXPECT_EQ(Player.Time(), 0);
}

TEST_F(TimelineTest, StopsWhenToldOrWhenItsObjectGoes)
{
	Player.Stop();
	EXPECT_EQ(Stops, 0) << "it didn't play";
	Player.Play();
	Player.Stop();
	EXPECT_EQ(Stops, 1);
	Player.Play();
	// Deactivating the object stops its player and raises the event just as Stop does.
	Player.Object().SetActive(false);
	EXPECT_EQ(Stops, 2);
	EXPECT_EQ(ErrorOf([&] { Player.Play(); }), "Cutscene can't play its timeline while it is inactive.");
}

TEST_F(TimelineTest, SpeedAndPauseCount)
{
	Player.Speed = 2;
	Player.Play();
	RunFrames(1);
	EXPECT_EQ(Player.Time(), 1);
	// The player follows the scaled time of the frame loop, so a scale of 0 holds it where it is.
	FrameLoop::Current().Time().SetTimeScale(0);
	RunFrames(5);
	EXPECT_EQ(Player.Time(), 1);
}

TEST_F(TimelineTest, LiveThingsTakeThePlaceOfThoseThatWereAuthored)
{
	Light& live = World.Create("Live").Add<Light>();
	TimelineTrack& lights = *Player.Tracks[0];
	TimelineTrack& actives = *Player.Tracks[1];
	EXPECT_TRUE(lights.Bound().IsSameAs(Ref<Light>(Lamp)));
	EXPECT_FALSE(actives.Bound().IsSameAs(Ref<Light>(Lamp))) << "an object is not its component";
	// Bound before Play, since Play shows the first moment at once and would set the lamp to 0.
	lights.Bind(live);
	actives.Bind(live.Object());
	Player.Play();
	RunFrames(4);
	EXPECT_EQ(live.Intensity, 10);
	// Still the value the lamp was created with, for no track writes to it any more.
	EXPECT_EQ(Lamp.Intensity, 1);
	EXPECT_EQ(ErrorOf([&] { lights.Bind(live.Object()); }), "LightTrack can't act on SceneObject.");
	EXPECT_EQ(ErrorOf([&] { lights.Bind(Player); }), "LightTrack can't act on TimelinePlayer.");
}

TEST_F(TimelineTest, FramesNeedNoMemory)
{
	Player.Play();
	RunFrames(1);
	// Begins a new count, which leaves out Play and the first frame with whatever they set up
	// once.
	CountAllocations();
	RunFrames(2);
	EXPECT_EQ(CountAllocations(), 0);
}

TEST_F(TimelineTest, ClipsPlayOnAnimatorsAndTheLastOneHoldsItsPose)
{
	auto walk = std::make_shared<AnimationClip>();
	walk->Length = 2;
	// Goes from 0 to 10 in 2 seconds; the slopes of 5 at both keys make it a straight line, so z
	// is 5 after 1 second.
	walk->Objects = {{.Position = {.z = {CurveKey{0, 0, 0, 5}, CurveKey{2, 10, 5, 0}}}}};
	auto track = Make<AnimationTrack>();
	track->Target = World.Create("Proxy").Add<Animator>();
	AnimationTrackClip clip;
	clip.Start = 1;
	clip.Duration = 2;
	clip.Clip = walk;
	track->Clips = {clip};
	TimelineTrack& walking = *Player.Tracks.Add(std::move(track));

	auto& hero = World.Create("Hero").Add<Animator>();
	walking.Bind(hero);
	Player.Play();
	RunFrames(4);
	// The clip starts at 1, so a time of 2 is 1 second into it.
	EXPECT_EQ(hero.Object().Position(), Vector3(0, 0, 5));
	RunFrames(4);
	EXPECT_EQ(hero.Object().Position(), Vector3(0, 0, 10));
}

TEST_F(TimelineTest, WhatAClipTellsLastIsHeardThoughTheNextHasBegun)
{
	auto shout = std::make_shared<AnimationClip>();
	shout->Events = {{.Time = 0.9f, .Method = "Shout"}};
	auto track = Make<AnimationTrack>();
	auto& crowd = World.Create("Crowd").Add<Animator>();
	auto& listener = crowd.Object().Add<ShoutListener>();
	track->Target = crowd;
	for (int i = 0; i < 3; ++i)
	{
		AnimationTrackClip clip;
		clip.Start = i;
		clip.Clip = shout;
		track->Clips.Add(clip);
	}
	Player.Tracks.Add(std::move(track));
	Player.Play();
	RunFrames(2);
	// At time 1 the second clip has begun, but the event at 0.9 lay within the frame from 0.5 to
	// 1.
	EXPECT_EQ(listener.Shouts, 1);
	// One frame from 1 to 3, which passes the events at 1.9 and 2.9.
	RunFrames(1, 2);
	EXPECT_EQ(listener.Shouts, 3) << "also in a long frame";
}

TEST_F(TimelineTest, PartsPlayFromTheirMomentOnAndAreSkippedWithTheWhole)
{
	TimelinePlayer& whole = World.Create("Film").Add<TimelinePlayer>();
	auto part = Make<PartTrack>();
	part->Target = Player;
	part->Clips = {{.Start = 1, .Duration = 6}};
	whole.Tracks.Add(std::move(part));

	whole.Play();
	RunFrames(1);
	EXPECT_FALSE(Player.IsPlaying());
	RunFrames(3);
	EXPECT_TRUE(Player.IsPlaying());
	// The part is about 1 second in, where the light is 5; it changes by 5 a second, so 2.5 allows
	// for a frame of half a second either way.
	EXPECT_NEAR(Lamp.Intensity, 5, 2.5f);

	whole.Stop();
	EXPECT_EQ(Stops, 1);
	whole.Play();
	whole.SetTime(whole.Duration());
	whole.Evaluate();
	RunFrames(1);
	EXPECT_FALSE(whole.IsPlaying());
	EXPECT_FALSE(Player.IsPlaying());
	EXPECT_FALSE(Lamp.Object().IsActive()) << "as the last moment left it";
}

TEST_F(TimelineTest, ThingsGoWithAnAnchorThatIsKnownLater)
{
	PositionLink& link = World.Create("Link").Add<PositionLink>();
	SceneObject& suitcase = World.Create("Suitcase");
	auto track = Make<PositionLinkTrack>();
	track->Target = suitcase;
	PositionLinkClip clip;
	clip.Duration = 2;
	clip.Link = link;
	// In the anchor's own space: a turn of 90 degrees about y makes it (1, 0, 0), and with the
	// hand at (5, 1, 0) that gives (6, 1, 0).
	clip.Position = {0, 0, 1};
	track->Clips = {clip};
	Player.Tracks.Add(std::move(track));

	Player.Play();
	RunFrames(1);
	EXPECT_EQ(suitcase.Position(), Vector3()) << "nobody carries it yet";
	SceneObject& hand = World.Create("Hand");
	link.Anchor = hand;
	hand.Place({5, 1, 0}, Quaternion::FromEuler({0, 90, 0}));
	RunFrames(1);
	EXPECT_NEAR(Distance(suitcase.Position(), {6, 1, 0}), 0, 1e-5f);
	RunFrames(2);
	// Time is 2, the end of the clip, so the hand no longer takes the suitcase along.
	hand.SetPosition({});
	RunFrames(1);
	EXPECT_NEAR(Distance(suitcase.Position(), {6, 1, 0}), 0, 1e-5f) << "he has put it down";
}
