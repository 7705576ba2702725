/*
 * Sets up what a unit fights with and carries hits in both directions: those it takes go to the
 * damage handlers, those it deals to the damage senders. Construct comes first, then Build, which
 * creates the parts, then Initialize, which starts the skills and picks the layers to hit; until
 * Build has made a part, its accessor throws. Dealing a blow around a position means finding units
 * in a box before the body, breaking things in the same box and sending the damage on.
 * Interrupting and clearing tolerate a unit that was never built.
 */
#include "game/combat/manager/CombatManager.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/DamageObject.h"
#include "game/combat/death/EnemyDeathHandler.h"
#include "game/combat/death/PlayerDeathHandler.h"
#include "game/combat/handlers/DamageHandlerService.h"
#include "game/combat/reactions/CounterReactionsManager.h"
#include "game/combat/reactions/UnitReactionManager.h"
#include "game/combat/senders/DamageSenderService.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/ISkillsFactory.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitPreset.h"

namespace rooftop {

DESCRIBE_DERIVED(CombatManager, UnitComponent)

CombatManager::CombatManager() = default;
CombatManager::~CombatManager() = default;

void CombatManager::Construct(
	ISkillsFactory& skills, const DamageSenderService& senders, const DamageHandlerService& handlers)
{
	_skills = &skills;
	_senders = &senders;
	_handlers = &handlers;
}

// --- Birth

void CombatManager::Build(const UnitPreset& preset, Container& services)
{
	_reactions = std::make_unique<UnitReactionManager>(Unit(), services);
	_counterReactions = std::make_unique<CounterReactionsManager>(Unit());
	if (preset.CounterReactions)
		for (const UnitCounterReactionConfig& answer : preset.CounterReactions->CounterReactions)
			_counterReactions->Add(answer);
	// Every team but the enemy's gets the player's way of dying.
	if (Unit().Team() == UnitType::Enemy)
		_death = std::make_unique<EnemyDeathHandler>(Unit());
	else
		_death = std::make_unique<PlayerDeathHandler>(Unit());

	UnitSkills skills = _skills->Create(Unit(), preset, services);
	_activeSkills = std::move(skills.Active);
	_passiveSkills = std::move(skills.Passive);
	_skillTasks = std::move(skills.Tasks);
	// The skill managers are stored by now, so what runs in here can reach them through the
	// accessors.
	_skills->Fill(Unit(), preset);
	// Set before the event, so that a listener who asks IsBuilt gets true.
	_isBuilt = true;
	_buildComplete.Tell();
}

template<class Part>
static Part& Built(Part* part)
{
	if (!part)
		throw InvalidOperationException(Format("The unit has no {0} yet.", KeyOf<Part>.Name()));
	return *part;
}

// Naming the interface converts the pointer to it and puts its name, not that of the concrete
// class, in the exception.
IUnitReactionManager& CombatManager::ReactionManager() const { return Built<IUnitReactionManager>(_reactions.get()); }
IActiveSkillsManager& CombatManager::ActiveSkills() const { return Built(_activeSkills.get()); }
IPassiveSkillsManager& CombatManager::PassiveSkills() const { return Built(_passiveSkills.get()); }
ICounterReactionsManager& CombatManager::CounterReactions() const
{
	return Built<ICounterReactionsManager>(_counterReactions.get());
}
ISkillTaskManager& CombatManager::SkillTaskManager() const { return Built(_skillTasks.get()); }
IDeathHandler& CombatManager::DeathHandler() const { return Built<IDeathHandler>(_death.get()); }

void CombatManager::Initialize()
{
	// These two throw if Build hasn't run.
	SkillTaskManager().Initialize();
	PassiveSkills().Initialize();
	const Layers& layers = Layers::Current();
	// A unit of another team keeps the layers it has.
	if (Unit().Team() == UnitType::Enemy)
		_hitLayers = layers.Mask({LayerName::Player, LayerName::DestroyableObject, LayerName::Skill});
	else if (Unit().Team() == UnitType::Player)
		_hitLayers = layers.Mask({LayerName::DestroyableObject, LayerName::Enemy});
}

// --- Blows

void CombatManager::TakeHit(const std::shared_ptr<DamageObject>& damage) { _handlers->HandleDamage(Unit(), damage); }

void CombatManager::SendDamage(const DamageObject& damage, std::span<const Ref<IUnit>> targets)
{
	// The caller's hit stays as it is: the senders and the listeners share this copy.
	// TrySendDamage, in contrast, works on the very object it is given.
	const std::shared_ptr<DamageObject> sent = damage.Copy();
	_senders->SendDamage(Unit(), sent, targets);
	_damageSent.Tell(sent);
}

std::vector<Ref<IUnit>> CombatManager::TrySendDamage(const std::shared_ptr<DamageObject>& damage)
{
	return TrySendDamage(damage, Unit().Body().Transform().Position());
}

std::vector<Ref<IUnit>> CombatManager::TrySendDamage(
	const std::shared_ptr<DamageObject>& damage, const Vector3& position)
{
	std::vector<Ref<IUnit>> targets = GetPotentialTargets(*damage, position);
	// Set before things are broken, because each of them gets a copy that should name who dealt
	// the blow.
	damage->Inflictor = Unit();
	BreakThings(*damage, position);
	_senders->SendDamage(Unit(), damage, targets);
	// A blow that reaches no unit isn't reported, even if it broke something; SendDamage reports
	// in any case.
	if (!targets.empty())
		_damageSent.Tell(damage);
	return targets;
}

Volume CombatManager::ReachOf(const DamageObject& damage, const Vector3& position) const
{
	const SceneObject& body = Unit().Body().Transform();
	// The x axis stands for all three, so bodies are expected to be scaled evenly.
	const float scale = body.LocalScale().x;
	const Vector3 center = damage.Collider.GetPosition(position, scale, Unit().Body().Forward());
	return Volume::Box(center, damage.Collider.GetSize(scale), body.Rotation());
}

// Everybody within the hit's reach, also behind a wall.
std::vector<Ref<IUnit>> CombatManager::GetPotentialTargets(const DamageObject& damage, const Vector3& position) const
{
	std::vector<Ref<IUnit>> targets;
	// At most ten colliders fit, and those without a unit take up room too.
	std::array<Collider*, 10> hit;
	for (Collider* collider : Physics::Current().FindIn(hit, ReachOf(damage, position), {_hitLayers}))
		if (IUnit* unit = collider->Object().Find<IUnit>(); unit && unit != &Unit())
			targets.push_back(unit);
	return targets;
}

void CombatManager::BreakThings(const DamageObject& damage, const Vector3& position) const
{
	const Layer things = Layers::Current().Find(LayerName::DestroyableObject);
	// The layers may have been changed by SetHitLayers; a unit that doesn't hit this one breaks
	// nothing.
	if (!_hitLayers.Has(things))
		return;
	std::array<Collider*, 10> hit;
	for (Collider* collider : Physics::Current().FindIn(hit, ReachOf(damage, position), LayerMask(things)))
		if (auto* thing = collider->Object().Find<IDamagable>())
			thing->TakeHit(damage.Copy());
}

// --- Interruptions

bool CombatManager::CanInterrupt(int priority)
{
	// More than a question: a running skill that gives way to this priority is interrupted by it,
	// and the threat is reset. Without a running skill the answer is yes and the threat stays.
	IActiveSkill* running = ActiveSkills().RunningSkill();
	if (!running)
		return true;
	if (!running->TryInterrupt(priority))
		return false;
	Unit().State().ResetThreat();
	return true;
}

void CombatManager::InterruptAll()
{
	// The parts may be missing, since Clear also runs when a unit is destroyed before it was
	// built. The accessors would throw here.
	if (_reactions)
		_reactions->InterruptAll();
	if (_activeSkills)
		_activeSkills->InterruptAll();
	Unit().State().ResetThreat();
}

void CombatManager::Clear()
{
	InterruptAll();
	if (_activeSkills)
		_activeSkills->Clear();
	if (_passiveSkills)
		_passiveSkills->Clear();
}

void CombatManager::PhysicsStep()
{
	if (!_isBuilt)
		return;
	// Passive skills rest while the unit is inactive, but the death handler below gets its turn
	// even then.
	if (Unit().IsActive())
		_passiveSkills->Tick(FrameLoop::Current().Time().FixedDeltaTime());
	_death->DieIfForgotten();
}

void CombatManager::WhenDestroyed() { Clear(); }

} // namespace rooftop
