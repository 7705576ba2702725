/*
 * Fights a single wave and completes once enough of its health is gone. OnPrepare adds the wave
 * and OnEnter lets it in, after which the enemies attack at once or on a signal. FollowHealth then
 * starts the reports that move the progress and end the phase.
 */
#include "game/missions/waves/SingleWavePhase.h"

#include "base/container/Container.h"
#include "game/missions/waves/AbstractWavePhase.h"
#include "game/missions/waves/WaveController.h"
#include "game/missions/waves/WaveFight.h"
#include "game/signals/WaveSignals.h"
#include "metagame/config/features/GameFeaturesConfig.h"

namespace rooftop {

namespace {

class SingleWavePhase final : public AbstractWavePhase
{
public:
	SingleWavePhase(const SingleWavePhaseConfig& config, WaveFight& fight)
		: AbstractWavePhase(config, fight), _config(config) {}

private:
	Flow<> OnPrepare() override
	{
		Fight().Begin();
		WaveController& wave = AddWave(_config.Wave);
		// Without this feature the wave is added but not prepared yet, and PrepareSync in OnEnter
		// does it in one go.
		if (Fight().Features().IsOnlyOneEnemySpawnOnFrameEnabled)
			co_await wave.Prepare();
	}

	void OnEnter() override
	{
		// The list is empty if the waves were dropped after OnPrepare, and then a new one is made.
		WaveController& wave = AllWaves().empty() ? AddWave(_config.Wave) : *AllWaves().front();
		wave.PrepareSync(); // unless it is prepared
		wave.Enter();
		if (_config.AutoStartEnemyBehaviour)
			Fight().SetPlay(true);
		else
			PlayOnSignal();
		// Comes last, because the first report may complete the phase at once.
		FollowHealth(wave);
	}

	void PlayOnSignal()
	{
		SignalBus& signals = Fight().Signals();
		// Attacks may be switched on and off repeatedly, but only while the phase is entered.
		WhileEntered(signals.Subscribe<StartSingleWaveSignal>([this] { Fight().SetPlay(true); }));
		WhileEntered(signals.Subscribe<StopSingleWaveSignal>([this] { Fight().SetPlay(false); }));
	}

	void OnHealthChange() override
	{
		Advance(AllWaves().front()->Progress());
		// With a condition of 0.7, a wave of 200 health completes the phase once 140 is gone.
		if (Progress().Value() >= _config.CompleteCondition)
			CompletePhase(true);
	}

	const SingleWavePhaseConfig& _config;
};

} // namespace

DESCRIBE_DERIVED(
	SingleWavePhaseConfig, WavePhaseConfig, AutoStartEnemyBehaviour, Wave, CompleteCondition)

std::shared_ptr<IPhase> SingleWavePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SingleWavePhase>(*this);
}

} // namespace rooftop
