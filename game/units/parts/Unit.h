/*
 * Gathers the parts of one unit behind a single interface, so that callers reach its health,
 * movement, combat and the rest through one object. Most getters go through `Need`, which turns a
 * part that isn't there into an error. The shadow, the enemy controller and the hero sense
 * detector are handed out as pointers that may be null, and a missing animator is replaced by an
 * empty one. Callers therefore test only those three.
 */
#pragma once

#include "base/container/TypeKey.h"
#include "engine/scene/Component.h"
#include "game/units/EmptyUnitAnimator.h"
#include "game/units/IUnit.h"
#include "game/units/UnitChanges.h"

namespace rooftop {

class IUnitAnimatorFactory;
class IUnitReaction;
enum class SkillStatus;

// The root of a unit's template. It stands first among the components, so that the others find it in their `Construct`.
// A template may leave parts out; whoever asks for one of those gets an error.
class Unit final : public Component, public IUnit
{
public:
	// A template that doesn't set this makes a player's unit. `DangerDetectorService` follows only
	// units of the team `Enemy`, so an enemy left at the default wouldn't add to the player's
	// threat.
	rooftop::UnitType UnitType = rooftop::UnitType::Player;
	Ref<SimpleBlobShadow> BlobShadow; // on an object of its own below this one

	void Construct(SignalBus& events, const UnitSettings& settings, IUnitState& state, IUnitAnimatorFactory& skins);

	rooftop::UnitType Team() const override { return UnitType; }
	bool IsActive() const override { return _isActive; }
	void SetActive(bool isActive) override;
	bool CanMove() const override { return _canMove; }
	bool CanUseSkill() const override;

	// Settings, bus and state are dereferenced without a check, unlike the parts below, so nobody
	// may ask for them while these pointers are still null.
	const UnitSettings& Settings() const override { return *_settings; }
	SignalBus& Events() const override { return *_events; }
	IUnitState& State() const override { return *_state; }
	IUnitStats& Stats() const override { return Need(_stats); }
	IHealthSystem& Health() const override { return Need(_health); }
	IUnitBody& Body() const override { return Need(_body); }
	IUnitMovement& Movement() const override { return Need(_movement); }
	IObstaclesDetector& Detector() const override { return Need(_detector); }
	IUnitInput& Input() const override { return Need(_input); }
	ICombatManager& CombatManager() const override { return Need(_combat); }
	IDeathHandler& DeathHandler() const override;
	IWeaponsManager& Weapons() const override { return Need(_weapons); }
	IUnitEquipment& Equipment() const override { return Need(_equipment); }
	// Tested anew at each call. A reference taken while there was no animator goes on pointing to
	// `_noSkin`, so ask again after a change of skin and don't keep the old one.
	IUnitAnimator& Animator() const override { return _animator ? *_animator : _noSkin; }
	ISoundSystem& Sounds() const override { return Need(_sounds); }
	SimpleBlobShadow* Shadow() const override { return BlobShadow.Get(); }
	IEnemyController* EnemyController() const override { return _enemyController; }
	IHeroSenseDetector* HeroSenseDetector() const override { return _heroSense.Get(); }

	void Initialize(const UnitPreset& preset) override;
	void SetSkin(const rooftop::Skin& skin, CharacterSkinId characterSkinId) override;
	const AnimatorTriggerInfo* TryGetWinAnimation() const override;
	DebugInfo GetInfo() const override;

	void TakeHit(const std::shared_ptr<DamageObject>& damage) override;

	void WhenEnabled() override;
	void WhenStarted() override;
	void WhenDisabled() override;
	void WhenDestroyed() override;

	DESCRIBED(Unit)

private:
	// Const, yet it hands out a part that can be changed: the constness of the unit covers the
	// pointer and not what it points to.
	template<class Part>
	Part& Need(Part* part) const
	{
		if (!part)
			ThrowMissing(KeyOf<Part>);
		return *part;
	}
	// Must throw and never come back. `Need` dereferences the pointer right after this call, and
	// returning from a `[[noreturn]]` function is undefined behaviour in itself.
	[[noreturn]] void ThrowMissing(const TypeKey& part) const;

	bool CanFight() const;
	void FollowAttributes();
	void LetAnimatorFollowReactions();

	SignalBus* _events = nullptr;
	const UnitSettings* _settings = nullptr;
	IUnitState* _state = nullptr;
	IUnitAnimatorFactory* _skins = nullptr;

	// Parts on this object, which live as long as it does.
	IUnitStats* _stats = nullptr;
	IHealthSystem* _health = nullptr;
	IUnitBody* _body = nullptr;
	IUnitMovement* _movement = nullptr;
	IObstaclesDetector* _detector = nullptr;
	IUnitInput* _input = nullptr;
	ICombatManager* _combat = nullptr;
	IWeaponsManager* _weapons = nullptr;
	IUnitEquipment* _equipment = nullptr;
	ISoundSystem* _sounds = nullptr;
	IEnemyController* _enemyController = nullptr;

	Ref<IHeroSenseDetector> _heroSense; // on an object below this one
	Ref<IUnitAnimator> _animator;
	// Mutable because `Animator` is const but returns a reference through which the animator can
	// be changed.
	mutable EmptyUnitAnimator _noSkin;

	bool _isActive = false;
	bool _canMove = true;
	bool _canRunSkill = false;
	bool _isInAir = false;
	UnitChanges _changesInAir;
	Subscription _attributesChanged;
	Subscription _reactions;
};

} // namespace rooftop
