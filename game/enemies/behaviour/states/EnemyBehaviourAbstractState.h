#pragma once

#include "base/records/Describe.h"
#include "studio/IBaseState.h"

namespace rooftop {

class EnemyController;
class IUnit;
struct EnemyBehaviourConfiguration;
struct EnemyBehaviourStateData;
struct Vector3;

// What an enemy does in one state of mind. It doesn't choose the next one: it writes down what happens, and
// `EnemyBehaviour` goes by that.
class EnemyBehaviourAbstractState : public IBaseState
{
public:
	explicit EnemyBehaviourAbstractState(EnemyController& enemy) : _enemy(enemy) {}

	void Enter() override {}
	void Exit() override {}
	void OnUpdate() override;       // looks for targets
	void OnLightUpdate() override {} // in every second frame
	void OnFixedUpdate() final {}

	// Called when the enemy vanishes or is stopped in this state. He may go on later.
	virtual void WhenDisabled() {}

protected:
	EnemyController& Enemy() const { return _enemy; }
	IUnit& Unit() const;
	EnemyBehaviourStateData& Data() const;
	const EnemyBehaviourConfiguration& Configuration() const;

	// Walks for one frame to the place where he belongs. True once he is there, or can't get there.
	bool WalkHome();

	// Lets the enemy pass through those of his allies who stand still, but for bosses.
	void SetCollisionIgnore(bool ignore) const;

	void SetAgroState(bool isAgro) const;

private:
	EnemyController& _enemy;
};

} // namespace rooftop
