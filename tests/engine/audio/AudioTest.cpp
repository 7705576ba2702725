/*
 * Tests the timing of an AudioSource and the mixing of snapshots. Sources are run through frames
 * with the game's time stopped. Snapshots are shown on the live mixer, which is separate from the
 * authored one they name.
 */
#include "engine/audio/AudioSource.h"

#include "base/Context.h"
#include "engine/assets/LiveAssets.h"
#include "engine/audio/AudioMixer.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"
#include "tests/ErrorOf.h"

using namespace rooftop;

TEST(AudioSource, PlaysOnRealTimeUntilTheClipEnds)
{
	Context fresh;
	FrameLoop& frame = FrameLoop::Current();
	auto& source = Scenes::Current().Create("Horn").Add<AudioSource>();
	source.Play();
	EXPECT_FALSE(source.IsPlaying()) << "without a clip";

	source.Clip = std::make_shared<AudioClip>(AudioClip{.Length = 2});
	frame.Time().SetTimeScale(0);
	source.Pitch = 2;
	// Two seconds at twice the pitch take one, and the delay adds half, so it ends at 1.5: between
	// the two frames.
	source.Play(0.5f);
	frame.RunFrame(1);
	EXPECT_TRUE(source.IsPlaying()) << "half a second late, and twice as fast";
	frame.RunFrame(1);
	EXPECT_FALSE(source.IsPlaying());

	source.IsLooping = true;
	source.Play();
	frame.RunFrame(100);
	EXPECT_TRUE(source.IsPlaying());
	source.Object().SetActive(false);
	EXPECT_FALSE(source.IsPlaying());
	// Switching the object on again doesn't resume even a looping clip.
	source.Object().SetActive(true);
	EXPECT_FALSE(source.IsPlaying());
}

namespace {

struct MixerTest : testing::Test
{
	Context Fresh;
	std::shared_ptr<const AudioMixer> Mixer = [] {
		auto mixer = std::make_shared<AudioMixer>();
		mixer->Values = {{"Music", -5.0f}, {"Effects", 0.0f}, {"Sea", -80.0f}};
		return mixer;
	}();
	// Has no values of its own, so the mixer's authored ones count.
	AudioMixerSnapshot Default = {.Mixer = Mixer};
	AudioMixerSnapshot Beach = {.Mixer = Mixer, .Values = {{"Sea", 0.0f}, {"Music", -25.0f}}};
};

} // namespace

TEST_F(MixerTest, SnapshotsAreMixed)
{
	const AudioMixer& live = Live(Mixer);
	// A quarter of the way takes Sea from -80 towards 0, to -60, and Music from -5 towards -25, to
	// -10.
	AudioMixerSnapshot::ShowBetween(Default, Beach, 0.25f);
	EXPECT_EQ(live.Get("Sea"), -60);
	EXPECT_EQ(live.Get("Music"), -10);
	Beach.Show();
	EXPECT_EQ(live.Get("Sea"), 0);
	Default.Show();
	EXPECT_EQ(live.Get("Sea"), -80);
}

TEST_F(MixerTest, WhatIsMutedStaysMuted)
{
	// Beach asks for -25, but a live value of -80 counts as muted and isn't raised.
	Live(Mixer).Set("Music", -80);
	Beach.Show();
	EXPECT_EQ(Live(Mixer).Get("Music"), -80);
	EXPECT_EQ(Mixer->Get("Music"), -5) << "the authored one never changes";
	EXPECT_EQ(ErrorOf([&] { Live(Mixer).Set("Wind", 0); }), "The mixer has no value Wind.");
}
