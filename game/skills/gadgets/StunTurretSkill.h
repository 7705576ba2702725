#pragma once

#include "engine/scene/LayerMask.h"
#include "game/movement/ButtonState.h"
#include "game/skills/SkillModel.h"
#include "game/skills/gadgets/GadgetSkill.h"
#include "game/skills/gadgets/StunTurret.h"

#include <optional>

namespace rooftop {

class ICameraManager;

// Puts a turret before the hero, as the player sees it. With its last upgrade a held button blows up all turrets.
struct StunTurretSkillModel final : ActiveSkillModel
{
	// How far away the turret stands: the camera's distance, kept between these two, times the free way ahead, which counts up to
	// the greater one.
	float SpawnMaxHorizontalDistance = 0;
	float SpawnMinHorizontalDistance = 0;
	float SpawnMaxVerticalDistance = 0; // how far below the hero the ground may be
	float SpawnCheckRadius = 0;         // metres of free room around the turret
	float RotationAngleOnFailedSpawn = 0; // degrees from one place to the next, if there is no room
	LayerMask SpawnLayerMask;           // what is in the turret's way, and what it stands on
	ButtonState DetonationButton = ButtonState::Hold;
	rooftop::StunTurretModel StunTurretModel;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(StunTurretSkillModel)
};

class StunTurretSkill final : public GadgetSkill
{
public:
	StunTurretSkill(IUnit& unit, const StunTurretSkillModel& model, const IConfigProviderService& configs,
		const ICameraManager& cameras, ISummonsManager& summons);

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	void OnBeforeUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void TakeCharge() override;
	void FinalizeSkill() override { _isDetonating = false; }

	bool IsDetonationEnabled() const;
	void PlaceTurret();
	Vector3 GetSpawnDirection() const;
	Vector3 FindSpawnPosition(Vector3 direction) const;
	std::optional<Vector3> TryStandAt(const Vector3& direction) const;
	std::shared_ptr<const StunTurretModel> GetStunTurretModel() const;

	const StunTurretSkillModel& _model;
	const ICameraManager& _cameras;
	ISummonsManager& _summons;
	bool _isDetonating = false;
};

} // namespace rooftop
