/*
 * Registers the sound settings, the two managers that live as copied templates, and the services
 * around the music.
 */
#include "app/composition/AudioInstaller.h"

#include "app/composition/BindConfig.h"
#include "app/composition/BindLasting.h"
#include "game/audio/MainThemesSettings.h"
#include "game/audio/SoundsDatabase.h"
#include "game/audio/music/AudioMixerSnapshotReplacer.h"
#include "game/audio/music/MusicController.h"
#include "game/audio/music/MusicManager.h"
#include "game/audio/sounds/SoundsManager.h"

namespace rooftop {

void BindAudio(Container& container)
{
	BindConfig<MainThemesSettings>(container);
	BindConfig<SoundsDatabase>(container);
	// The literal is the name under which the template is fetched, so it must match the asset.
	// NonLazy has the copy made without waiting for a first request, and the copy is kept across
	// scene loads.
	BindLasting<MusicManager, "MusicManager">(container).As<IMusicManager>().NonLazy();
	BindLasting<SoundsManager, "SoundsManager">(container).As<ISoundsManager>().NonLazy();
	container.Bind<AudioMixerSnapshotReplacer>().As<IAudioMixerSnapshotReplacer>().Single();
	container.Bind<MusicController>().As<IInitialize>().Single();
}

} // namespace rooftop
