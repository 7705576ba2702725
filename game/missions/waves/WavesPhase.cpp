/*
 * Sends prepared waves in one after another, each when enough of those before it is beaten.
 * OnEnter lets the first one in and follows the health of all, also of those still to come. Each
 * report makes OnHealthChange complete the phase or let in at most one more wave, with
 * _currentWave as the index of the newest. The sums run over all waves, so a wave's entry doesn't
 * set the progress back.
 */
#include "game/missions/waves/WavesPhase.h"

#include "base/container/Container.h"
#include "game/missions/waves/AbstractWavePhase.h"
#include "game/missions/waves/WaveController.h"
#include "game/missions/waves/WaveFight.h"

namespace rooftop {

namespace {

class WavesPhase final : public AbstractWavePhase
{
public:
	WavesPhase(const WavesPhaseConfig& config, WaveFight& fight) : AbstractWavePhase(config, fight), _config(config) {}

private:
	// All enemies of all waves are there before the mission begins, so that later ones cost nothing in the middle of it.
	Flow<> OnPrepare() override
	{
		Fight().Begin();
		for (const WaveConfig& wave : _config.WavesConfig)
			co_await AddWave(wave).Prepare();
		Fight().SetPlay(true);
	}

	void OnEnter() override
	{
		_currentWave = 0;
		// There is no health to follow, so the check is called by hand: a whole of 0 gives
		// progress 1, which completes the phase.
		if (AllWaves().empty())
			return OnHealthChange();
		AllWaves().front()->Enter();
		// Following a wave reports at once and may complete the phase, so the loop asks each time
		// whether it is still entered.
		for (std::size_t i = 0; i < AllWaves().size() && IsEntered(); ++i)
			FollowHealth(*AllWaves()[i]);
	}

	void OnHealthChange() override
	{
		const int whole = MaxHealth();
		Advance(whole == 0 ? 1 : 1 - static_cast<float>(CurrentHealth()) / static_cast<float>(whole));
		// A completed phase brings no further wave. Otherwise the index moves on before Enter, so
		// a report during Enter can't bring the same wave twice.
		if (Progress().Value() >= _config.CompleteCondition)
			CompletePhase(true);
		else if (IsTimeForNextWave())
			AllWaves()[++_currentWave]->Enter();
	}

	// Compares health and not progress, whose last digits may never be reached.
	bool IsTimeForNextWave() const
	{
		const std::size_t next = _currentWave + 1;
		if (next >= AllWaves().size())
			return false;
		int before = 0;
		// Only waves before the next one count. With waves of 100, 100 and 200 health and a
		// condition of 0.5 for the third, before is 200, and it comes once 100 is beaten.
		for (std::size_t i = 0; i < next; ++i)
			before += AllWaves()[i]->MaxHealth();
		const int beaten = MaxHealth() - CurrentHealth();
		// A condition of 0 is met by the first report, before anybody is hurt.
		return static_cast<float>(beaten) >= AllWaves()[next]->StartNextWaveCondition() * static_cast<float>(before);
	}

	void OnExit() override
	{
		if (_config.CompleteCondition < 1 || _config.ClearUnitsOnExit)
			ClearWaves();
	}

	const WavesPhaseConfig& _config;
	std::size_t _currentWave = 0;
};

} // namespace

DESCRIBE_DERIVED(WavesPhaseConfig, WavePhaseConfig, WavesConfig, CompleteCondition, ClearUnitsOnExit)

std::shared_ptr<IPhase> WavesPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<WavesPhase>(*this);
}

} // namespace rooftop
