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

	// Makes all the managers below. Those of the skills exist before their skills are made, since skills may look for each
	// other. `services` are the unit's own.
	virtual void Build(const UnitPreset& preset, Container& services) = 0;
	virtual bool IsBuilt() const = 0;
	virtual const Event<>& OnBuildComplete() const = 0; // told when the unit is complete and can move

	// These only exist once the unit is built.
	virtual IUnitReactionManager& ReactionManager() const = 0;
	virtual IActiveSkillsManager& ActiveSkills() const = 0;
	virtual IPassiveSkillsManager& PassiveSkills() const = 0;
	virtual ICounterReactionsManager& CounterReactions() const = 0;
	virtual ISkillTaskManager& SkillTaskManager() const = 0;
	virtual IDeathHandler& DeathHandler() const = 0;

	// From now on the unit's skills work.
	virtual void Initialize() = 0;

	// Whom it may hit, and who is on its side. These are live lists, which shrink when somebody dies: copy them before
	// the first blow.
	virtual std::span<const Ref<IUnit>> EnemyAround() const = 0;
	virtual std::span<const Ref<IUnit>> Allies() const = 0;
	virtual IActiveEnemyProvider& EnemyProvider() const = 0;

	virtual LayerMask HitLayers() const = 0;
	virtual void SetHitLayers(LayerMask layers) = 0;

	virtual void TakeHit(const std::shared_ptr<DamageObject>& damage) = 0;

	// Sends a copy of the hit to each of these targets. Without targets it counts as a miss.
	virtual void SendDamage(const DamageObject& damage, std::span<const Ref<IUnit>> targets) = 0;

	// Sends the hit itself to everybody whom it reaches from the unit's place, or from another one, and returns them. Who
	// is there with two colliders is hit twice.
	virtual std::vector<Ref<IUnit>> TrySendDamage(const std::shared_ptr<DamageObject>& damage) = 0;
	virtual std::vector<Ref<IUnit>> TrySendDamage(
		const std::shared_ptr<DamageObject>& damage, const Vector3& position) = 0;
	virtual std::vector<Ref<IUnit>> GetPotentialTargets(const DamageObject& damage, const Vector3& position) const = 0;

	// Breaks crates and the like in the reach of a hit. `TrySendDamage` does this by itself.
	virtual void BreakThings(const DamageObject& damage, const Vector3& position) const = 0;

	// Tells of each hit that was sent, after everybody whom it met has taken it.
	virtual const Event<std::shared_ptr<DamageObject>>& OnDamageSend() const = 0;

	// Interrupts the skill that runs, if a hit of this priority may do so. False if the skill goes on.
	virtual bool CanInterrupt(int priority) = 0;

	virtual void InterruptAll() = 0;

	// Stops the unit's fight, and removes all its skills.
	virtual void Clear() = 0;
};

} // namespace rooftop
