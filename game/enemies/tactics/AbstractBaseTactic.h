#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"
#include "engine/flow/Flows.h"

#include <optional>

namespace rooftop {

class EnemyController;
class IUnit;
struct AbstractBaseTacticConfig;

// A way to move for a while, when the enemy doesn't attack. Each tactic is kept, and entered again and again.
class AbstractBaseTactic
{
public:
	AbstractBaseTactic(EnemyController& enemy, const AbstractBaseTacticConfig& config);
	AbstractBaseTactic(const AbstractBaseTactic&) = delete;
	virtual ~AbstractBaseTactic() = default;

	virtual void Enter();
	void Exit();
	virtual bool IsComplete() const;

	// Does nothing without a target. The light update comes in every second frame.
	void OnUpdate();
	virtual void OnLightUpdate() = 0;

protected:
	virtual void OnUpdate(IUnit& target) = 0;

	EnemyController& Enemy() const { return _enemy; }
	IUnit& Unit() const;

	// Stops the enemy, and then turns him to the target.
	void StandAndLook(IUnit& target);
	bool IsTurning() const { return _turn.IsPending(); }

	// Walks for one frame towards a place. A place that can't be reached is given up.
	void TryReachPoint(const IUnit& target, const Vector3& point);
	bool IsReachedPoint(const Vector3& point) const;

private:
	bool IsRun() const;
	float GetAngleToTarget(const IUnit& target) const; // degrees; above 0 to the right
	Flow<> RotateToTarget(Ref<IUnit> target, float delay);
	void ShowTurn(bool isTurning) const;

	EnemyController& _enemy;
	const AbstractBaseTacticConfig& _config;
	double _completeTime = 0;
	Task<> _turn;
	Flows _flows;
};

// Goes to a place, rests there, and chooses the next one.
class PlaceTactic : public AbstractBaseTactic
{
public:
	using AbstractBaseTactic::AbstractBaseTactic;

	void Enter() override;
	void OnLightUpdate() override;

protected:
	void OnUpdate(IUnit& target) override;

	virtual Vector3 ChoosePlace(const IUnit& target) = 0;
	virtual bool IsGoodPlace(const Vector3&, const IUnit&) const { return true; } // whether the chosen place is still good
	virtual void BeginRest() {}
	virtual bool IsPausing() const { return false; } // whether he still has to finish the last rest
	virtual bool IsRested(const IUnit& target) const = 0;

private:
	std::optional<Vector3> _place;
	bool _isResting = false;
};

} // namespace rooftop
