/*
 * Runs a fight against enemies from portals and shows its progress in a popup. OnPrepare sets the
 * portals' durations, begins the fight and prepares the wave; OnEnter lets it in and follows its
 * health. Each report then goes through OnHealthChange to the progress, the popup and the check
 * for completion. The wave is a member and not in the base class's list, so it must be cleared
 * here.
 */
#include "game/missions/waves/ArenaWavePhase.h"

#include "base/container/Container.h"
#include "game/missions/places/ArenaPortal.h"
#include "game/missions/waves/AbstractWavePhase.h"
#include "game/missions/waves/ArenaWaveController.h"
#include "game/missions/waves/WaveFight.h"
#include "ui/battle/arena/ArenaProgressViewModel.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

namespace {

class ArenaWavePhase final : public AbstractWavePhase
{
public:
	ArenaWavePhase(const ArenaWavePhaseConfig& config, WaveFight& fight, const ICameraManager& cameras, IWindowProvider& windows)
		: AbstractWavePhase(config, fight), _config(config), _windows(windows), _wave(config, fight, cameras) {}

private:
	Flow<> OnPrepare() override
	{
		for (const Ref<ArenaPortal>& portal : _config.Portals)
			if (portal)
				portal->SetDurations(_config.ActivePortalDelay, _config.AppearDuration);
		Fight().Begin();
		co_await _wave.Prepare();
		Fight().SetPlay(true);
		_progress = _windows.GetPopup<ArenaProgressViewModel>(true);
		_progress->IsPopupEnabled.Set(false);
	}

	void OnEnter() override
	{
		// The popup comes from OnPrepare, which must have finished before the phase is entered.
		_progress->IsPopupEnabled.Set(!_config.DisableArenaProgressionPopup);
		_wave.Enter();
		FollowHealth(_wave);
	}

	void OnHealthChange() override
	{
		// A wave without health counts as beaten, or else a phase without enemies could never
		// complete.
		Advance(_wave.MaxHealth() == 0 ? 1 : _wave.Progress());
		_progress->Progress.Set(Progress().Value());
		if (Progress().Value() >= _config.CompleteCondition)
			CompletePhase(true);
	}

	void OnExit() override
	{
		// With a condition of 0.8, a fifth of the health may still be standing when the phase
		// completes.
		if (_config.CompleteCondition < 1)
			_wave.Clear();
	}

	void OnClear() override
	{
		_wave.Clear();
		// Still null if the phase is cleared before OnPrepare has fetched the popup.
		if (_progress)
			_progress->IsPopupEnabled.Set(false);
		// Comes after the wave is cleared, because it ends the fight; the base class keeps the
		// same order for its own waves.
		AbstractWavePhase::OnClear();
	}

	const ArenaWavePhaseConfig& _config;
	IWindowProvider& _windows;
	ArenaWaveController _wave;
	std::shared_ptr<ArenaProgressViewModel> _progress;
};

} // namespace

DESCRIBE_DERIVED(ArenaWavePhaseConfig, WavePhaseConfig, Portals, UnitGroupConfigs, CompleteCondition, TargetEnemyCount,
	ActivePortalDelay, AppearDuration, SpawnEnemyDelay, DisableArenaProgressionPopup)

std::shared_ptr<IPhase> ArenaWavePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ArenaWavePhase>(*this);
}

} // namespace rooftop
