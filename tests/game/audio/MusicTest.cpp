/*
 * Runs the game's real music manager and mixer in the street, and reads back what would be heard.
 * Themes are checked on the manager's audio source, and the mix by the volumes of its named groups
 * in decibels, where 0 is full and -80 silent. Windows, the music switch, the hero's place and the
 * scene each change that mix, and Pass gives the transitions time to finish.
 */
#include "engine/assets/Assets.h"
#include "engine/assets/LiveAssets.h"
#include "engine/audio/AudioMixer.h"
#include "engine/audio/AudioSource.h"
#include "engine/frame/FrameLoop.h"
#include "engine/preferences/Preferences.h"
#include "engine/scene/Scenes.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/ISoundsManager.h"
#include "game/audio/MainThemesSettings.h"
#include "game/audio/music/AudioMixerSnapshotVolume.h"
#include "game/audio/music/MusicManager.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "tests/ErrorOf.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

// The real music in the street, with a canal at its end.
struct MusicTest : UnitWorld
{
	// Of the mix, as it is heard, in decibels.
	float Volume(const char* name) const { return Live(Mixer).Get(name); }
	bool IsBySea() const { return Volume("Sea") == 0; }

	// Two seconds are enough for the change of place to be noticed and for the mix to finish its
	// transition.
	void GoTo(const Vector3& place)
	{
		Hero.Body().ForceMoveTo(place);
		Pass(2);
	}

	const Vector3 Quay{0, 0.2f, 53};
	const Vector3 Road{0, 0.1f, -20};

	std::shared_ptr<const AudioMixer> Mixer = Assets::Current().Get<AudioMixer>("Mixer");
	// Throws std::bad_cast if another implementation is bound. Members are initialized in the
	// order they are declared, so Music has to stay above Player, which is taken from it.
	MusicManager& Music = dynamic_cast<MusicManager&>(Get<IMusicManager>());
	AudioSource& Player = *Music.AudioSource;
	const MainThemesSettings& Settings = Get<const MainThemesSettings>();
	IViewNavigationTrackingService& Windows = Get<IViewNavigationTrackingService>();
	IUnit& Hero = SpawnHero("Korvex");
};

} // namespace

TEST_F(MusicTest, ThemesFadeIntoEachOther)
{
	const auto clip = [&](MusicTheme theme) { return Settings.GetAudioClip(theme); };
	EXPECT_EQ(Player.Clip, clip(MusicTheme::Default));
	EXPECT_TRUE(Player.IsPlaying());

	// With the game's time stopped, the fades below finish only if they run on real time.
	FrameLoop::Current().Time().SetTimeScale(0);
	Music.SetAudio(MusicTheme::Fight);
	Pass(Settings.SwitchThemeFadeOutDuration / 2);
	EXPECT_LT(Player.Volume, Settings.ThemeVolume);
	// Comes halfway through the fade-out, before the clip is exchanged. The default theme
	// therefore only has to grow loud again.
	Music.SetAudio(MusicTheme::Default);
	Pass(Settings.SwitchThemeFadeInDuration + 0.1f);
	EXPECT_EQ(Player.Clip, clip(MusicTheme::Default)) << "it was only fading out";
	EXPECT_EQ(Player.Volume, Settings.ThemeVolume);

	Music.SetAudio(MusicTheme::Fight);
	Pass(Settings.SwitchThemeFadeOutDuration + 0.1f);
	EXPECT_EQ(Player.Clip, clip(MusicTheme::Fight));
	EXPECT_TRUE(Player.IsPlaying());
	Pass(Settings.SwitchThemeFadeInDuration);
	EXPECT_EQ(Player.Volume, Settings.ThemeVolume);

	// Asking for the theme that is already playing must not start a fade, so the volume is still
	// full a moment later.
	Music.SetAudio(MusicTheme::Fight);
	Pass(0.1f);
	EXPECT_EQ(Player.Volume, Settings.ThemeVolume);
}

TEST_F(MusicTest, SwitchedOffItGoesOnUnheard)
{
	Music.SetEnabled(false);
	// The default is true, so false can only come from a value that was stored.
	EXPECT_FALSE(Preferences::Current().Encrypted.GetBool("Music", true));
	EXPECT_EQ(Volume("MusicSwitch"), -80);
	EXPECT_TRUE(Player.IsPlaying());
	Windows.ShowView("SettingsPopupViewMediator");
	Pass(1);
	EXPECT_EQ(Volume("MusicSwitch"), -80) << "whatever the mix";
	Music.SetEnabled(true);
	EXPECT_EQ(Volume("MusicSwitch"), 0);
}

TEST_F(MusicTest, WindowsChangeTheMixAndNewScenesAreStill)
{
	Windows.ShowView("SettingsPopupViewMediator");
	// Halfway through the transition the volume lies strictly between the two ends, which shows
	// that it slides and doesn't jump.
	Pass(Settings.SnapshotTransitionDuration / 2);
	EXPECT_THAT(Volume("World"), testing::AllOf(testing::Lt(0), testing::Gt(-80)));
	Pass(1);
	EXPECT_EQ(Volume("World"), -80);
	// A window without a mix of its own leaves the current one as it is.
	Windows.ShowView("SomeOtherWindow");
	Pass(1);
	EXPECT_EQ(Volume("World"), -80);
	Windows.ShowView("BattleScreenViewMediator");
	Pass(1);
	EXPECT_EQ(Volume("World"), 0);

	GlobalAudioPlayer::PlaySFX(SoundKey("unlockAbility"));
	const auto* sounds = dynamic_cast<const Component*>(&Get<ISoundsManager>());
	const auto isHeard = [&] {
		return std::ranges::any_of(sounds->Object().FindAllInChildren<AudioSource>(), &AudioSource::IsPlaying);
	};
	EXPECT_TRUE(isHeard());
	VisitScene(Game.Engine, "City");
	EXPECT_FALSE(isHeard());
}

TEST_F(MusicTest, TheSeaIsHeardWhereTheHeroSeesIt)
{
	GoTo(Quay);
	EXPECT_TRUE(IsBySea());
	Windows.ShowView("SettingsPopupViewMediator");
	Pass(1);
	EXPECT_FALSE(IsBySea());
	Windows.ShowView("BattleScreenViewMediator");
	Pass(1);
	EXPECT_TRUE(IsBySea());
	GoTo(Road);
	EXPECT_FALSE(IsBySea());

	// He is on the quay for 0.3 seconds only, too short for the sea to take over for good.
	Hero.Body().ForceMoveTo(Quay);
	Pass(0.3f);
	GoTo(Road);
	EXPECT_FALSE(IsBySea()) << "he only passed by";
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(MusicTest, TheSeaStaysBehindWithItsScene)
{
	SceneObject& shore = Scenes::Current().Find<AudioMixerSnapshotVolume>()->Object();
	GoTo(Quay);
	shore.SetActive(false);
	Pass(2);
	EXPECT_FALSE(IsBySea());
	// The hero hasn't moved, so the shore has to notice someone who is already standing in it when
	// it comes back.
	shore.SetActive(true);
	Pass(2);
	EXPECT_TRUE(IsBySea());

	// The hero vanishes without walking out of the shore, and the sea must fall silent all the
	// same.
	Hero.Body().Destroy();
	Pass(2);
	EXPECT_FALSE(IsBySea()) << "the next hero stands elsewhere";
	SpawnHero("Korvex", Quay + Vector3(0, 0, 30));
	Pass(2);
	EXPECT_TRUE(IsBySea());
	VisitScene(Game.Engine, "City");
	Pass(2);
	EXPECT_FALSE(IsBySea());
}

TEST(MainThemesSettings, HasEveryThemeAndEveryMix)
{
	MainThemesSettings settings;
	// Only the default theme is given, so the check stops at Fight and names it.
	settings.MusicThemeDataSet = {{MusicTheme::Default}};
	EXPECT_EQ(ErrorOf([&] { settings.Check(); }), "There is no MusicTheme Fight.");
}
