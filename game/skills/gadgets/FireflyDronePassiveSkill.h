/*
 * Declares a passive skill that adds drones in battle, and the model that carries their figures.
 * The skill acts in its tick, by two timers and the upgrades last used; being disabled removes the
 * drones at once, without the despawn delay.
 */
#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/gadgets/FireflyDrone.h"
#include "game/skills/passive/AbstractPassiveSkill.h"

namespace rooftop {

// In a fight one to three drones help the hero.
struct FireflyDronePassiveSkillModel final : PassiveSkillModel
{
	rooftop::FireflyDroneModel FireflyDroneModel;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(FireflyDronePassiveSkillModel)
};

class FireflyDronePassiveSkill final : public AbstractPassiveSkill
{
public:
	FireflyDronePassiveSkill(IUnit& unit, const FireflyDronePassiveSkillModel& model, ISummonsManager& summons)
		: AbstractPassiveSkill(unit, model), _model(model.FireflyDroneModel), _summons(summons) {}

private:
	// The drones' figures with all upgrades of the gadget.
	struct Upgrades
	{
		int DroneCount = 0;
		float ExtraShotDamage = 0;
		bool IsRocketShotAvailable = false;

		bool operator==(const Upgrades&) const = default;
	};

	void EnableOnUnit() override {}
	void DisableOnUnit() override { Despawn(); }
	void OnTick(float step) override;

	Upgrades GetUpgrades() const;
	void Spawn();
	void SpawnDrone(float angle, const Upgrades& upgrades);
	void Despawn();

	// Refers into the model given to the constructor, which must outlive the skill.
	const FireflyDroneModel& _model;
	ISummonsManager& _summons;
	bool _isSpawned = false;
	// While one of these timers grows, the other is held at 0.
	float _inBattleTime = 0;
	float _notInBattleTime = 0;
	Upgrades _lastSpawned;
};

} // namespace rooftop
