#include "app/composition/AudioInstaller.h"

#include "app/composition/BindConfig.h"
#include "app/composition/MakeLasting.h"
#include "game/audio/MainThemesSettings.h"
#include "game/audio/SoundsDatabase.h"
#include "game/audio/music/AudioMixerSnapshotReplacer.h"
#include "game/audio/music/MusicController.h"
#include "game/audio/music/MusicManager.h"
#include "game/audio/sounds/SoundsManager.h"

namespace rooftop {

namespace {

// These managers stay for the whole run.
class AudioOfTheGame
{
public:
	explicit AudioOfTheGame(Container& services)
		: Music(MakeLasting<MusicManager>("MusicManager", services)),
		  Sounds(MakeLasting<SoundsManager>("SoundsManager", services)) {}

	IMusicManager& Music;
	ISoundsManager& Sounds;
};

} // namespace

void BindAudio(Container& container)
{
	BindConfig<MainThemesSettings>(container);
	BindConfig<SoundsDatabase>(container);
	container.Bind<AudioOfTheGame>().Single().NonLazy();
	container.BindGetter([](const AudioOfTheGame& audio) -> IMusicManager& { return audio.Music; });
	container.BindGetter([](const AudioOfTheGame& audio) -> ISoundsManager& { return audio.Sounds; });
	container.Bind<AudioMixerSnapshotReplacer>().As<IAudioMixerSnapshotReplacer>().Single();
	container.Bind<MusicController>().As<IInitialize>().Single();
}

} // namespace rooftop
