/*
 * Holds a unit's parts as public pointers and hands them out through the IUnit getters. Getters
 * that return a reference go through Need, which throws when the pointer is null, while those that
 * return a pointer pass null on to the caller. Nothing here deletes a part, so whoever assigns one
 * must keep it alive for as long as the unit may be asked for it.
 */
#pragma once

#include "base/Errors.h"
#include "base/Ref.h"
#include "base/ids/CharacterSkinId.h"
#include "game/units/DebugInfo.h"
#include "game/units/IUnit.h"

#include <source_location>

namespace rooftop {

// A unit for tests that need only some of its parts: `PartialUnit unit; unit.BodyPart = &body;`. Asking for another part
// is an error. Where the real thing is needed, let `IUnitFactory` make it from a small template.
class PartialUnit : public Referable, public IUnit
{
public:
	UnitType TeamPart = UnitType::Player;
	bool IsActivePart = true;
	const UnitSettings* SettingsPart = nullptr;
	SignalBus* EventsPart = nullptr;
	IUnitState* StatePart = nullptr;
	IUnitStats* StatsPart = nullptr;
	IHealthSystem* HealthPart = nullptr;
	IUnitBody* BodyPart = nullptr;
	IUnitMovement* MovementPart = nullptr;
	IObstaclesDetector* DetectorPart = nullptr;
	IUnitInput* InputPart = nullptr;
	ICombatManager* CombatManagerPart = nullptr;
	IDeathHandler* DeathHandlerPart = nullptr;
	IWeaponsManager* WeaponsPart = nullptr;
	IUnitEquipment* EquipmentPart = nullptr;
	IUnitAnimator* AnimatorPart = nullptr;
	ISoundSystem* SoundsPart = nullptr;
	SimpleBlobShadow* ShadowPart = nullptr;
	IEnemyController* EnemyControllerPart = nullptr;
	IHeroSenseDetector* HeroSenseDetectorPart = nullptr;

	// Throws its own name instead of doing nothing, as Initialize and SetSkin do, so a test that
	// gets here by accident stops rather than going on with a unit that was never hit.
	void TakeHit(const std::shared_ptr<DamageObject>&) override { throw NotImplementedException("TakeHit"); }
	UnitType Team() const override { return TeamPart; }
	bool IsActive() const override { return IsActivePart; }
	// Writes the same field a test may set directly. No signal is raised and no part is told.
	void SetActive(bool isActive) override { IsActivePart = isActive; }
	bool CanMove() const override { return true; }
	bool CanUseSkill() const override { return true; }
	const UnitSettings& Settings() const override { return Need(SettingsPart); }
	SignalBus& Events() const override { return Need(EventsPart); }
	IUnitState& State() const override { return Need(StatePart); }
	IUnitStats& Stats() const override { return Need(StatsPart); }
	IHealthSystem& Health() const override { return Need(HealthPart); }
	IUnitBody& Body() const override { return Need(BodyPart); }
	IUnitMovement& Movement() const override { return Need(MovementPart); }
	IObstaclesDetector& Detector() const override { return Need(DetectorPart); }
	IUnitInput& Input() const override { return Need(InputPart); }
	ICombatManager& CombatManager() const override { return Need(CombatManagerPart); }
	IDeathHandler& DeathHandler() const override { return Need(DeathHandlerPart); }
	IWeaponsManager& Weapons() const override { return Need(WeaponsPart); }
	IUnitEquipment& Equipment() const override { return Need(EquipmentPart); }
	IUnitAnimator& Animator() const override { return Need(AnimatorPart); }
	ISoundSystem& Sounds() const override { return Need(SoundsPart); }
	// Null is an ordinary answer here and for the two controllers' getters below, so code that
	// gets one has to check it.
	SimpleBlobShadow* Shadow() const override { return ShadowPart; }
	IEnemyController* EnemyController() const override { return EnemyControllerPart; }
	IHeroSenseDetector* HeroSenseDetector() const override { return HeroSenseDetectorPart; }
	void Initialize(const UnitPreset&) override { throw NotImplementedException("Initialize"); }
	void SetSkin(const rooftop::Skin&, CharacterSkinId) override { throw NotImplementedException("SetSkin"); }
	const AnimatorTriggerInfo* TryGetWinAnimation() const override { return nullptr; }
	DebugInfo GetInfo() const override { return {}; }

private:
	// The default argument is evaluated where Need is called, so place names the getter and not
	// Need itself. Getters must therefore leave the second argument out.
	template<class Part>
	static Part& Need(Part* part, std::source_location place = std::source_location::current())
	{
		// With BodyPart unset, Body() ends here, and the message carries the name of Body as the
		// compiler spells it.
		if (!part)
			throw InvalidOperationException(std::string("This unit has no such part: ") + place.function_name());
		return *part;
	}
};

} // namespace rooftop
