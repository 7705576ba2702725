#include "game/missions/phases/SetMusicThemePhase.h"

#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "game/audio/IMusicManager.h"
#include "game/enemies/IEnemyGroupService.h"
#include "game/missions/phases/FunctionPhase.h"

namespace rooftop {

namespace {

class SetMusicThemePhase final : public FunctionPhase
{
public:
	SetMusicThemePhase(const SetMusicThemePhaseConfig& config, IMusicManager& music, const IEnemyGroupService& groups)
		: FunctionPhase(config), _config(config), _music(music), _groups(groups) {}

private:
	Flow<> Play() override
	{
		if (_config.Enemies.IsMissing())
			SetTheme();
		else
			_fights.Start(PlayInFights());
		co_return;
	}

	void SetTheme() { _theme.Set(PlayedTheme(), _music, _config.MusicTheme); }

	// It goes on for a moment when nobody is after the player any more, since the next wave may come. If another mission has
	// begun with the town's theme meanwhile, the fight is still heard.
	Flow<> PlayInFights()
	{
		constexpr float LookInterval = 0.5f; // seconds
		constexpr float Patience = 5;
		for (float calm = Patience;; co_await Seconds(LookInterval))
		{
			calm = _groups.IsFighting(_config.Enemies) ? 0 : calm + LookInterval;
			if (calm == 0 && _music.Audio() == MusicTheme::Default)
				SetTheme();
			else if (calm >= Patience)
				_theme.TakeBack();
		}
	}

	void OnClear() override
	{
		_fights.Stop();
		_theme.TakeBack();
	}

	const SetMusicThemePhaseConfig& _config;
	IMusicManager& _music;
	const IEnemyGroupService& _groups;
	TemporaryChanges _theme;
	Flows _fights{*this};
};

} // namespace

DESCRIBE_DERIVED(SetMusicThemePhaseConfig, IPhaseConfig, MusicTheme, (Enemies, NotSaved))

std::shared_ptr<IPhase> SetMusicThemePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetMusicThemePhase>(*this);
}

} // namespace rooftop
