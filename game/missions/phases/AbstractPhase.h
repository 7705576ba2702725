#pragma once

#include "engine/flow/Flows.h"
#include "game/missions/IPhase.h"

namespace rooftop {

class IPhaseConfig;

// What phases have in common. A kind of phase with a goal derives from this and says what it does:
//
//     void DestroyCarPhase::OnEnter()
//     {
//         WhileEntered(_car->Health.Subscribe([this](int health) { if (health == 0) CompletePhase(true); }));
//     }
//
// One that only does something is a function: see `FunctionPhase.h`.
//
// A phase may end at any moment: won, lost, or because its mission goes. So what it changes it takes back in `OnExit`,
// and what it made goes in `OnClear`. Whatever fails in here is logged and ends the phase: no mission waits for it.
class AbstractPhase : public IPhase
{
public:
	float ImpactToProgress() const override { return 1; }
	MissionState State() const final { return _state; }
	PhaseDetails Details() const override;
	const Property<float>& Progress() const final { return _progress; }

	Flow<> Prepare() final;
	void Clear() final;
	void Enter() final;
	void Exit() final;
	void Complete() override { _state = MissionState::CompleteWithSuccess; }
	void Reset() final { _isPrepared = false; }

protected:
	explicit AbstractPhase(const IPhaseConfig& config) : _config(config) {}

	virtual bool TrackDetails() const { return true; }
	virtual EventData GetPhaseDetails() const { return {}; } // what analytics want to know besides

	virtual Flow<> OnPrepare(); // may take several frames, and be stopped in the middle
	virtual void OnEnter() = 0;
	virtual void OnExit() {}  // once each time that it was entered
	virtual void OnClear() {} // removes whatever the phase has made by then

	// The goal is met, or lost. Whoever hears of it leaves the phase, and may drop it together with the mission.
	void CompletePhase(bool isWon);

	// The same for phases that only find out in `OnExit` whether they are won.
	void CompletePhase() { OnComplete.Tell(); }
	void SetState(MissionState state) { _state = state; }

	void SetProgress(float progress) { _progress.Set(progress); }
	void RestartTimer(); // the phase's duration counts from now on

	bool IsEntered() const { return _isEntered; }

	// These end when it is left, or don't begin if it has been left already. Steps that fail lose the phase.
	void WhileEntered(Subscription subscription);
	Task<> Run(Flow<> steps);

	std::string_view PhaseType() const; // "DelayPhase"

private:
	std::int64_t GetDurationMilliseconds() const;

	const IPhaseConfig& _config;
	MissionState _state = MissionState::Initialization;
	Property<float> _progress;
	double _startTime = 0; // real seconds
	double _stopTime = 0;
	bool _hasBegun = false; // to be prepared, so that there may be something to clear
	bool _isPrepared = false;
	bool _canBePlayed = true; // unless its preparation failed
	bool _isEntered = false;
	std::vector<Subscription> _heard;
	Flows _steps{*this};
};

} // namespace rooftop
