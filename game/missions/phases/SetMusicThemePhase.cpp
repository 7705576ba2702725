#include "game/missions/phases/SetMusicThemePhase.h"

#include "base/container/Container.h"
#include "game/audio/IMusicManager.h"
#include "game/missions/phases/FunctionPhase.h"

namespace rooftop {

namespace {

class SetMusicThemePhase final : public FunctionPhase
{
public:
	SetMusicThemePhase(const SetMusicThemePhaseConfig& config, IMusicManager& music)
		: FunctionPhase(config), _config(config), _music(music) {}

private:
	Flow<> Play() override
	{
		_music.SetAudio(_config.MusicTheme);
		co_return;
	}

	const SetMusicThemePhaseConfig& _config;
	IMusicManager& _music;
};

} // namespace

DESCRIBE_DERIVED(SetMusicThemePhaseConfig, IPhaseConfig, MusicTheme)

std::shared_ptr<IPhase> SetMusicThemePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetMusicThemePhase>(*this);
}

} // namespace rooftop
