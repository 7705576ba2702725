/*
 * Shared base of the wave phases: it owns the waves, sums their health and passes changes on. A
 * subclass adds waves and calls FollowHealth, whose subscriptions lead back to its OnHealthChange.
 * There it works out a share and hands it to Advance. OnClear drops the waves, ends the fight and
 * sets progress and timer flag back.
 */
#include "game/missions/waves/AbstractWavePhase.h"

#include "engine/frame/FrameLoop.h"
#include "game/missions/waves/WaveController.h"
#include "game/missions/waves/WaveFight.h"
#include "game/missions/waves/WavePhaseConfig.h"

namespace rooftop {

AbstractWavePhase::AbstractWavePhase(const WavePhaseConfig& config, WaveFight& fight)
	: AbstractPhase(config), _fight(fight)
{
	_fight.SetUp(config);
}

AbstractWavePhase::~AbstractWavePhase() = default;

WaveController& AbstractWavePhase::AddWave(const WaveConfig& config)
{
	return *_waves.emplace_back(std::make_unique<WaveController>(config, _fight));
}

void AbstractWavePhase::ClearWaves()
{
	for (const auto& wave : _waves)
		wave->Clear();
}

// The waves are deleted later, since one of them may be the caller.
void AbstractWavePhase::DropWaves()
{
	ClearWaves();
	// The list is emptied before the first wave is handed over, so the sums of health no longer
	// see any of them.
	for (std::unique_ptr<WaveController>& wave : std::exchange(_waves, {}))
		FrameLoop::Current().Discard(std::move(wave));
}

void AbstractWavePhase::FollowHealth(const AbstractWaveController& wave)
{
	WhileEntered(wave.OnLost().Subscribe([this] { CompletePhase(false); }));
	WhileEntered(wave.CurrentHealth().Subscribe([this] {
		if (IsEntered())
			OnHealthChange();
	}));
}

int AbstractWavePhase::MaxHealth() const
{
	int health = 0;
	for (const auto& wave : _waves)
		health += wave->MaxHealth();
	return health;
}

int AbstractWavePhase::CurrentHealth() const
{
	int health = 0;
	for (const auto& wave : _waves)
		health += wave->CurrentHealth().Value();
	return health;
}

void AbstractWavePhase::Advance(float progress)
{
	// The flag is set only if both tests before it hold. A rise from 0 to 0.1 restarts the timer;
	// if progress falls to 0 and rises again, it doesn't, until OnClear resets the flag.
	if (Progress().Value() == 0 && progress > 0 && !std::exchange(_isFirstHitDealt, true))
		RestartTimer();
	SetProgress(progress);
}

EventData AbstractWavePhase::GetPhaseDetails() const { return {{"Attacks", _fight.TotalAttacks()}}; }

void AbstractWavePhase::OnClear()
{
	DropWaves();
	_fight.End();
	_isFirstHitDealt = false;
	SetProgress(0);
}

} // namespace rooftop
