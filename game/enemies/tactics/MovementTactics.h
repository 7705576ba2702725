#pragma once

#include "game/enemies/tactics/AbstractBaseTactic.h"

namespace rooftop {

struct KeepDistanceTacticConfig;
struct LostTargetMovementTacticConfig;
struct RandomMoveTacticConfig;
struct RetreatMovementTacticConfig;

// Stands still and looks at the target.
class IdleTactic final : public AbstractBaseTactic
{
public:
	using AbstractBaseTactic::AbstractBaseTactic;

	bool IsComplete() const override { return AbstractBaseTactic::IsComplete() && !IsTurning(); }
	void OnLightUpdate() override;

private:
	void OnUpdate(IUnit& target) override { StandAndLook(target); }
};

// Comes closer or steps back until he is as far away as he likes.
class KeepDistanceTactic final : public PlaceTactic
{
public:
	KeepDistanceTactic(EnemyController& enemy, const KeepDistanceTacticConfig& config);

private:
	Vector3 ChoosePlace(const IUnit& target) override;
	bool IsGoodPlace(const Vector3& place, const IUnit& target) const override;
	bool IsRested(const IUnit& target) const override;

	const KeepDistanceTacticConfig& _config;
};

// Goes to a place near the target and stays.
class LostTargetMovementTactic final : public PlaceTactic
{
public:
	LostTargetMovementTactic(EnemyController& enemy, const LostTargetMovementTacticConfig& config);

private:
	Vector3 ChoosePlace(const IUnit& target) override;
	bool IsRested(const IUnit&) const override { return false; }

	const LostTargetMovementTacticConfig& _config;
};

// Prowls from one place around the target to the next.
class RandomMoveTactic final : public PlaceTactic
{
public:
	RandomMoveTactic(EnemyController& enemy, const RandomMoveTacticConfig& config);

private:
	Vector3 ChoosePlace(const IUnit& target) override;
	void BeginRest() override;
	bool IsPausing() const override;
	bool IsRested(const IUnit&) const override { return !IsPausing(); }

	const RandomMoveTacticConfig& _config;
	double _allowedMoveTime = 0;
};

// Backs off, a little to one side, and stays.
class RetreatMovementTactic final : public PlaceTactic
{
public:
	RetreatMovementTactic(EnemyController& enemy, const RetreatMovementTacticConfig& config);

private:
	Vector3 ChoosePlace(const IUnit& target) override;
	bool IsRested(const IUnit&) const override { return false; }

	const RetreatMovementTacticConfig& _config;
};

// Runs away from the target.
class RunAwayMovementTactic final : public PlaceTactic
{
public:
	using PlaceTactic::PlaceTactic;

private:
	Vector3 ChoosePlace(const IUnit& target) override;
	bool IsRested(const IUnit&) const override { return true; }
};

} // namespace rooftop
