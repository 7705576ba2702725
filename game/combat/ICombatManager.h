#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"
#include "engine/scene/LayerMask.h"

#include <memory>
#include <span>
#include <vector>

namespace rooftop {

class Container;
class IActiveEnemyProvider;
class IActiveSkillsManager;
class ICounterReactionsManager;
class IDeathHandler;
class IPassiveSkillsManager;
class ISkillTaskManager;
class IUnit;
class IUnitReactionManager;
struct DamageObject;
struct UnitPreset;
struct Vector3;

// Everything that a unit fights with: its skills, its reactions, the blows that it deals and takes.
class ICombatManager
{
public:
	virtual ~ICombatManager() = default;

	// Makes all that follows. The skill managers can be reached here before they get their skills, which may look for each
	// other. `services` are the unit's own.
	virtual void Build(const UnitPreset& preset, Container& services) = 0;
	virtual bool IsBuilt() const = 0;
	virtual const Event<>& OnBuildComplete() const = 0; // then the unit can move

	// Only once it is built.
	virtual IUnitReactionManager& ReactionManager() const = 0;
	virtual IActiveSkillsManager& ActiveSkills() const = 0;
	virtual IPassiveSkillsManager& PassiveSkills() const = 0;
	virtual ICounterReactionsManager& CounterReactions() const = 0;
	virtual ISkillTaskManager& SkillTaskManager() const = 0;
	virtual IDeathHandler& DeathHandler() const = 0;

	// Its skills begin to work.
	virtual void Initialize() = 0;

	// Whom it may hit, and who is on its side. These are live lists, which shrink when somebody dies: copy them before
	// the first blow.
	virtual std::span<const Ref<IUnit>> EnemyAround() const = 0;
	virtual std::span<const Ref<IUnit>> Allies() const = 0;
	virtual IActiveEnemyProvider& EnemyProvider() const = 0;

	virtual LayerMask HitLayers() const = 0;
	virtual void SetHitLayers(LayerMask layers) = 0;

	virtual void TakeHit(const std::shared_ptr<DamageObject>& damage) = 0;

	// Sends a copy of the hit to these, or to nobody, which is a miss.
	virtual void SendDamage(const DamageObject& damage, std::span<const Ref<IUnit>> targets) = 0;

	// Sends the hit itself to all whom it reaches from where the unit is, or from another place, and answers them. Who
	// is there with two colliders is hit twice.
	virtual std::vector<Ref<IUnit>> TrySendDamage(const std::shared_ptr<DamageObject>& damage) = 0;
	virtual std::vector<Ref<IUnit>> TrySendDamage(
		const std::shared_ptr<DamageObject>& damage, const Vector3& position) = 0;
	virtual std::vector<Ref<IUnit>> GetPotentialTargets(const DamageObject& damage, const Vector3& position) const = 0;

	// Crates and the like in the reach of a hit. `TrySendDamage` does it by itself.
	virtual void BreakThings(const DamageObject& damage, const Vector3& position) const = 0;

	// What was sent, after all whom it met have taken it.
	virtual const Event<std::shared_ptr<DamageObject>>& OnDamageSend() const = 0;

	// Whether a hit that is worth this much interrupts the unit. If a skill runs, it is interrupted in here.
	virtual bool CanInterrupt(int priority) = 0;

	virtual void InterruptAll() = 0;

	// The same, and all its skills go.
	virtual void Clear() = 0;
};

} // namespace rooftop
