/*
 * Holds the state and the parts that a fighting unit needs, whatever its team, and leaves to
 * derived classes who its enemies and allies are. The reaction and death parts belong to it alone,
 * while those for skills are shared pointers handed over by the factory. All of them are empty
 * until Build, so callers check IsBuilt or wait for the event before they use an accessor.
 */
#pragma once

#include "game/combat/ICombatManager.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

class AbstractDeathHandler;
class CounterReactionsManager;
class DamageHandlerService;
class DamageSenderService;
class ISkillsFactory;
class UnitReactionManager;
struct Volume;

// What all units have in common. Kinds of units differ in whom they fight.
class CombatManager : public UnitComponent, public ICombatManager
{
public:
	CombatManager();
	// Defined in the source file, where the types behind the unique pointers are complete; a
	// default here wouldn't compile where they are only declared.
	~CombatManager() override;

	void Construct(ISkillsFactory& skills, const DamageSenderService& senders, const DamageHandlerService& handlers);

	void Build(const UnitPreset& preset, Container& services) override;
	bool IsBuilt() const override { return _isBuilt; }
	const Event<>& OnBuildComplete() const override { return _buildComplete; }

	IUnitReactionManager& ReactionManager() const override;
	IActiveSkillsManager& ActiveSkills() const override;
	IPassiveSkillsManager& PassiveSkills() const override;
	ICounterReactionsManager& CounterReactions() const override;
	ISkillTaskManager& SkillTaskManager() const override;
	IDeathHandler& DeathHandler() const override;

	void Initialize() override;

	LayerMask HitLayers() const override { return _hitLayers; }
	// Initialize overwrites this for players and enemies, so a different choice has to come after
	// it.
	void SetHitLayers(LayerMask layers) override { _hitLayers = layers; }

	void TakeHit(const std::shared_ptr<DamageObject>& damage) override;
	void SendDamage(const DamageObject& damage, std::span<const Ref<IUnit>> targets) override;
	std::vector<Ref<IUnit>> TrySendDamage(const std::shared_ptr<DamageObject>& damage) override;
	std::vector<Ref<IUnit>> TrySendDamage(const std::shared_ptr<DamageObject>& damage, const Vector3& position) override;
	std::vector<Ref<IUnit>> GetPotentialTargets(const DamageObject& damage, const Vector3& position) const override;
	void BreakThings(const DamageObject& damage, const Vector3& position) const override;
	const Event<std::shared_ptr<DamageObject>>& OnDamageSend() const override { return _damageSent; }

	bool CanInterrupt(int priority) override;
	void InterruptAll() override;
	void Clear() override;

	void PhysicsStep() override;
	void WhenDestroyed() override;

	DESCRIBED(CombatManager)

private:
	Volume ReachOf(const DamageObject& damage, const Vector3& position) const;

	// Not owned: these services have to outlive the unit.
	ISkillsFactory* _skills = nullptr;
	const DamageSenderService* _senders = nullptr;
	const DamageHandlerService* _handlers = nullptr;

	std::unique_ptr<UnitReactionManager> _reactions;
	std::unique_ptr<CounterReactionsManager> _counterReactions;
	std::unique_ptr<AbstractDeathHandler> _death;
	std::shared_ptr<IActiveSkillsManager> _activeSkills;
	std::shared_ptr<IPassiveSkillsManager> _passiveSkills;
	std::shared_ptr<ISkillTaskManager> _skillTasks;
	bool _isBuilt = false;

	// Decides both which units a blow finds and whether it breaks things.
	LayerMask _hitLayers;
	Event<> _buildComplete;
	Event<std::shared_ptr<DamageObject>> _damageSent;
};

} // namespace rooftop
