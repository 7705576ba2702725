/*
 * Plays sounds through the sounds manager and looks at the audio sources that appear under it, so
 * what is heard is judged by count, place, pitch and volume. The fixture builds an engine, binds a
 * small database of its own and instantiates the manager's prefab with those services. Tests then
 * play keys either through the static player or on the manager itself, and step frames by hand to
 * let clips run out. Two tests use components that play on their own objects, and the last one
 * reads the authored database instead of the small one.
 */
#include "base/random/Random.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/assets/LiveAssets.h"
#include "engine/audio/AudioMixer.h"
#include "engine/audio/AudioSource.h"
#include "engine/preferences/Preferences.h"
#include "engine/scene/Scenes.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/SoundsDatabase.h"
#include "game/audio/sounds/SelfPlayingSounds.h"
#include "game/audio/sounds/SoundsManager.h"
#include "tests/Allocations.h"

using namespace rooftop;
using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

std::shared_ptr<const AudioClip> Clip(float seconds) { return std::make_shared<AudioClip>(AudioClip{.Length = seconds}); }

// Clips last two seconds unless a list is given, and the tests that wait for silence count on that
// length.
SoundSettings Sound(const char* key, List<std::shared_ptr<const AudioClip>> clips = {Clip(2)})
{
	return {.Key = SoundKey(key), .Clips = std::move(clips)};
}

// The sounds manager over a few sounds of its own.
struct SoundsTest : testing::Test
{
	SoundsTest()
	{
		// A fixed seed makes each random choice, such as the first clip of a container, the same
		// in every run.
		Random::OfEngine() = Random(0);
		// Tests reach these by index, 0 for "bang" and 1 for "alarm", so the order matters.
		// "nothing" has a key but no clips.
		Database.Sounds = {Sound("bang"), Sound("alarm"), Sound("nothing", Empty)};
		Database.Sounds[1].BlockDuplicates = true;
		// Bound before the prefab is instantiated, because the manager gets its database from
		// these services.
		Engine.Services().BindInstance(Database);
		const auto original = Assets::Current().Get<SceneObject>("SoundsManager");
		Manager = Scenes::Current().Instantiate(*original, {.Services = &Engine.Services()}).Find<SoundsManager>();
		Engine.Frames(1);
	}

	std::vector<AudioSource*> Sources() const { return Manager->Object().FindAllInChildren<AudioSource>(); }

	int CountPlaying() const
	{
		return static_cast<int>(std::ranges::count_if(Sources(), &AudioSource::IsPlaying));
	}

	// Read from the live mixer, where the switch stands at -80 for silence and at 0 when sounds
	// are on.
	float Volume() const { return Live(Manager->Sounds.Mixer).Get("SoundsSwitch"); }

	rooftop::Engine Engine;
	SoundsDatabase Database;
	SoundsManager* Manager = nullptr;
};

} // namespace

TEST_F(SoundsTest, AKeyIsHeardWhereItIsPlayed)
{
	// A reference into the bound database: settings changed after the manager has started still
	// count for the next play.
	SoundSettings& bang = Database.Sounds[0];
	bang.PitchRange = {0.5f, 0.75f};
	bang.Is3D = true;
	bang.MaxDistance = 30;
	GlobalAudioPlayer::PlaySFXAtPosition(SoundKey("bang"), {1, 2, 3});
	ASSERT_THAT(Sources(), SizeIs(1));
	const AudioSource& source = *Sources()[0];
	EXPECT_TRUE(source.IsPlaying());
	EXPECT_EQ(source.Object().Position(), Vector3(1, 2, 3));
	EXPECT_THAT(source.Pitch, testing::AllOf(testing::Ge(0.5f), testing::Le(0.75f)));
	EXPECT_EQ(source.SpatialBlend, 1);
	EXPECT_EQ(source.MaxDistance, 30);
	GlobalAudioPlayer::PlaySFX(SoundKey("bang"));
	EXPECT_EQ(Sources()[1]->SpatialBlend, 0) << "without a place it is heard everywhere";

	// A key without clips, one in the wrong case and ones nobody has defined are ignored quietly.
	// The count of sources below stays at two.
	for (const char* silent : {"nothing", "Bang", "unknown", ""})
		GlobalAudioPlayer::PlaySFX(SoundKey(silent));
	GlobalAudioPlayer::PlaySFXAtPosition({}, {});
	EXPECT_THAT(Sources(), SizeIs(2));
	Manager->StopAll();
	EXPECT_EQ(CountPlaying(), 0);
}

TEST_F(SoundsTest, EightAreHeardAtOnceAndThenTheOldestIsCutOff)
{
	for (int i = 0; i < 8; ++i)
	{
		// One frame between plays gives each sound its own age, and x tells them apart. Without
		// that, "oldest" would have no clear meaning.
		Manager->Play(SoundKey("bang"), {static_cast<float>(i), 0, 0});
		Engine.Frames(1);
	}
	const std::vector<AudioSource*> sources = Sources();
	ASSERT_THAT(sources, SizeIs(8));
	// Three more than the eight allowed take over sources 0, 1 and 2. They are marked by y = 5, so
	// the last check shows that a source just taken over is not taken again.
	for (int i = 0; i < 3; ++i)
		Manager->Play(SoundKey("bang"), {0, 5, 0});
	EXPECT_THAT(Sources(), SizeIs(8));
	for (int i = 0; i < 8; ++i)
		EXPECT_EQ(sources[i]->Object().Position().y, i < 3 ? 5 : 0) << i;

	// Eight "bang" sounds are still running, yet this gets a ninth source, so the limit holds for
	// each key and not for all sounds together. The second "alarm" is dropped, since its settings
	// block duplicates while one plays.
	Manager->Play(SoundKey("alarm"), Vector3::Up);
	Manager->Play(SoundKey("alarm"), Vector3::Right);
	EXPECT_THAT(Sources(), SizeIs(9));
	EXPECT_EQ(Sources()[8]->Object().Position(), Vector3::Up) << "the first one goes on alone";
	// At sixty frames a second this is about 2.08 s, just longer than the two-second clips.
	Engine.Frames(125);
	EXPECT_EQ(CountPlaying(), 0);
	// Starts the count afresh, so the next call reports what Play alone allocated. A source that
	// has finished must be reused for this to be zero.
	CountAllocations();
	Manager->Play(SoundKey("alarm"), Vector3::Right);
	EXPECT_EQ(CountAllocations(), 0);
	EXPECT_EQ(CountPlaying(), 1);
}

TEST_F(SoundsTest, ThePlayerSwitchesThemOff)
{
	// The default is true, so a player who has never chosen hears sounds.
	const auto saved = [] { return Preferences::Current().Encrypted.GetBool("Sounds", true); };
	EXPECT_TRUE(Manager->Enabled());
	Manager->SetEnabled(false);
	EXPECT_FALSE(saved());
	EXPECT_EQ(Volume(), -80);
	// While switched off, a play request makes no source at all, rather than a silent one.
	Manager->Play(SoundKey("bang"));
	EXPECT_THAT(Sources(), IsEmpty());
	Manager->SetEnabled(true);
	EXPECT_TRUE(saved());
	EXPECT_EQ(Volume(), 0);

	// Muting touches the mixer alone. The setting and the saved preference stay on, so a mute that
	// is still active when the game closes is not remembered.
	Manager->Mute();
	EXPECT_EQ(Volume(), -80);
	EXPECT_TRUE(Manager->Enabled() && saved()) << "that is no choice of the player's";
	Manager->UnMute();
	EXPECT_EQ(Volume(), 0);
}

TEST_F(SoundsTest, RandomContainersNeverRepeatAClip)
{
	SceneObject& object = Scenes::Current().Create("Gulls");
	auto& gulls = object.Add<SoundsRandomContainer>();
	gulls.isLooping = true;
	gulls.RandomClips = {Clip(0.1f), Clip(0.2f)};
	std::vector<float> heard;
	for (int i = 0; i < 4; ++i)
	{
		// One frame of 1.01 s outlasts either clip, so the looping container has to pick a new one
		// each time.
		Engine.Frames(1, 1.01f);
		heard.push_back(object.Find<AudioSource>()->Clip->Length);
	}
	// With two clips, no repeats means strict alternation. Which of them comes first depends on
	// the seed.
	EXPECT_THAT(heard, ElementsAre(0.2f, 0.1f, 0.2f, 0.1f));

	// Emptying the list while it runs lets the current clip end and starts no other.
	gulls.RandomClips = Empty;
	Engine.Frames(1, 1.01f);
	EXPECT_FALSE(object.Find<AudioSource>()->IsPlaying());
}

TEST_F(SoundsTest, ThingsMayPlayBySthemselvesWhenTheyStart)
{
	SceneObject& radio = Scenes::Current().Create("Radio");
	auto& song = radio.Add<PlaySound>();
	song.audioClips = {Clip(1)};
	song.loop = true;
	SceneObject& bomb = Scenes::Current().Create("Bomb");
	bomb.SetPosition({0, 3, 0});
	bomb.Add<PlaySFXOnStart>().sfx = SoundKey("bang");
	// Components start on the next frame. The radio plays from a source on its own object, while
	// the bomb goes through the manager, which is why one source is counted there.
	Engine.Frames(1);
	EXPECT_TRUE(radio.Find<AudioSource>()->IsPlaying() && radio.Find<AudioSource>()->IsLooping);
	ASSERT_THAT(Sources(), SizeIs(1));
	EXPECT_EQ(Sources()[0]->Object().Position(), Vector3(0, 3, 0));
}

// What content plays is checked when it is loaded.
TEST_F(SoundsTest, WhatCodePlaysIsAuthored)
{
	const auto authored = Assets::Current().Get<SoundsDatabase>("Sounds");
	// An unknown key fails silently in play, so a missing entry would go unnoticed without this.
	// Exactly one is wanted, as a second entry would make the key ambiguous.
	for (const char* key : {"menuClick", "cashCollected", "unlockAbility", "heroSenseTriggered", "playerStep"})
		EXPECT_EQ(std::ranges::count(authored->Sounds, SoundKey(key), &SoundSettings::Key), 1) << key;
}
