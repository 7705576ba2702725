#pragma once

#include "game/missions/phases/AbstractPhase.h"

namespace rooftop {

class AbstractWaveController;
class WaveController;
class WaveFight;
struct WaveConfig;
struct WavePhaseConfig;

// A phase of fights. How far it is follows from the health of its enemies.
class AbstractWavePhase : public AbstractPhase
{
protected:
	AbstractWavePhase(const WavePhaseConfig& config, WaveFight& fight);
	~AbstractWavePhase();

	using Waves = std::vector<std::unique_ptr<WaveController>>;

	WaveFight& Fight() { return _fight; }
	const Waves& AllWaves() const { return _waves; }
	WaveController& AddWave(const WaveConfig& config);
	void ClearWaves(); // removes all their enemies
	void DropWaves();  // also forgets the waves, so that they don't count any more

	// Called when an enemy was hurt, and once at the beginning.
	virtual void OnHealthChange() = 0;
	void FollowHealth(const AbstractWaveController& wave);

	int MaxHealth() const;
	int CurrentHealth() const;

	// Sets the progress. The phase's time counts from the first hit on.
	void Advance(float progress);

	void OnClear() override;

private:
	EventData GetPhaseDetails() const final;

	WaveFight& _fight;
	Waves _waves;
	bool _isFirstHitDealt = false;
};

} // namespace rooftop
