#pragma once

#include "game/units/IDamagable.h"
#include "game/units/UnitType.h"

namespace rooftop {

class ICombatManager;
class IDeathHandler;
class IEnemyController;
class IHealthSystem;
class IHeroSenseDetector;
class IObstaclesDetector;
class ISoundSystem;
class IUnitAnimator;
class IUnitBody;
class IUnitEquipment;
class IUnitInput;
class IUnitMovement;
class IUnitState;
class IUnitStats;
class IWeaponsManager;
class SignalBus;
class SimpleBlobShadow;
class UnitSkin;
struct AnimatorTriggerInfo;
struct CharacterSkinId;
struct DebugInfo;
struct Skin;
struct UnitPreset;
struct UnitSettings;

// Somebody who lives in the city: the hero, an enemy, a passer-by. Others hold a `Ref<IUnit>`, which is false as soon as
// he is gone. His parts stand on the same object and find him by `UnitComponent`.
class IUnit : public IDamagable
{
public:
	virtual UnitType Team() const = 0;

	// Whether the unit acts: it came into play, and nobody has stopped it. Stopping it also ends what it does.
	virtual bool IsActive() const = 0;
	virtual void SetActive(bool isActive) = 0;

	virtual bool CanMove() const = 0;
	virtual bool CanUseSkill() const = 0;

	virtual const UnitSettings& Settings() const = 0;
	virtual SignalBus& Events() const = 0; // for the signals of game/units/UnitSignals.h
	virtual IUnitState& State() const = 0;
	virtual IUnitStats& Stats() const = 0;
	virtual IHealthSystem& Health() const = 0;

	virtual IUnitBody& Body() const = 0;
	virtual IUnitMovement& Movement() const = 0;
	virtual IObstaclesDetector& Detector() const = 0;
	virtual IUnitInput& Input() const = 0;

	virtual ICombatManager& CombatManager() const = 0;
	virtual IDeathHandler& DeathHandler() const = 0; // only once the unit is built
	virtual IWeaponsManager& Weapons() const = 0;
	virtual IUnitEquipment& Equipment() const = 0;

	virtual IUnitAnimator& Animator() const = 0; // of his skin; another skin has another one
	UnitSkin& Skin() const;
	virtual ISoundSystem& Sounds() const = 0;
	virtual SimpleBlobShadow* Shadow() const = 0; // null once it is gone

	virtual IEnemyController* EnemyController() const = 0; // null for those who aren't enemies
	virtual IHeroSenseDetector* HeroSenseDetector() const = 0; // null for those who aren't heroes

	// The last step of a unit's birth, called by `IUnitFactory`.
	virtual void Initialize(const UnitPreset& preset) = 0;

	// Replaces the skin that the unit wears. Only skins of heroes have an id.
	virtual void SetSkin(const rooftop::Skin& skin, CharacterSkinId characterSkinId) = 0;

	// A random one of the animations that this kind of unit has for a victory; null if it has none.
	virtual const AnimatorTriggerInfo* TryGetWinAnimation() const = 0;

	virtual DebugInfo GetInfo() const = 0;
};

} // namespace rooftop
