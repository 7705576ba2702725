#pragma once

#include "engine/flow/Flows.h"
#include "game/enemies/behaviour/states/EnemyBehaviourAbstractState.h"

namespace rooftop {

struct SkillsSeriesStepConfig;

// The enemy uses his turn to play a series, blow by blow. If anything goes wrong, another enemy gets the turn.
class EnemyBehaviourAttackState final : public EnemyBehaviourAbstractState
{
public:
	explicit EnemyBehaviourAttackState(EnemyController& enemy);
	void Enter() override;
	void Exit() override;
	void OnUpdate() override;
	void WhenDisabled() override { Exit(); }
	DESCRIBED(EnemyBehaviourAttackState)

private:
	Flow<> Attack();
	Flow<bool> Play(const SkillsSeriesStepConfig* next);

	bool CanBegin() const;
	void EndTurn() const;
	void TellProgress() const;
	bool TryComeInRange(const SkillsSeriesStepConfig& step) const;
	void SetThreat(float progress) const; // from 0 to 1, right before the blow

	Task<> _attack;
	Flows _flows;
};

} // namespace rooftop
