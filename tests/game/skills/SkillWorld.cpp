/*
 * Builds a hero out of plain parts around real skill managers, so skills can run without a game.
 * SkillWorld owns one Parts block, whose constructor binds services, points the hero at its
 * sibling parts and then creates the active and passive managers. Skills write their beginnings
 * and ends, and the death handler its requests, into the one Told list. SetFamilies and SetButtons
 * swap managers later, and enemies are little more than bodies that the combat part lists.
 */
#include "tests/game/skills/SkillWorld.h"

#include "base/container/Container.h"
#include "engine/scene/Layers.h"
#include "game/camera/MockCameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IDeathHandler.h"
#include "game/skills/active/ActiveSkillsManager.h"
#include "game/skills/launch/ActiveSkillsUsageSequence.h"
#include "game/skills/launch/PlayerSkillTaskManager.h"
#include "game/skills/passive/PassiveSkillsManager.h"
#include "game/units/EmptyUnitAnimator.h"
#include "game/units/IHealthSystem.h"
#include "game/units/ISkillEnergyCheatOptions.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSettings.h"
#include "game/units/UnitSignals.h"
#include "game/units/state/UnitState.h"
#include "metagame/rules/heroes/ISkillEnergySettings.h"
#include "studio/config/IConfigProviderService.h"
#include "tests/game/FreeBody.h"
#include "tests/game/PartialUnit.h"
#include "tests/game/StandingStill.h"

namespace rooftop {

namespace {

// One object answers both interfaces, so UnitState takes it twice. Energy is limited, so a hero
// without it can't start a skill that costs some.
struct Energy : ISkillEnergySettings, ISkillEnergyCheatOptions
{
	int RequiredAmountForUse() const override { return 33; }
	bool UnlimitedSkillEnergy() const override { return false; }
};

struct NoConfigs : IConfigProviderService
{
	const void* Find(const Description&) const override { return nullptr; }
};

// Reads health from the unit's state and keeps none itself. Damage and healing change nothing
// here: Subtract hands the damage back and leaves the state alone, so a test moves health through
// SkillWorld::SetHealth. MaxHp stays 100 whatever Init is given.
struct PlainHealth : IHealthSystem
{
	explicit PlainHealth(IUnitState& state) : State(state) {}

	int CurrentHp() const override { return State.Health().Value(); }
	int MaxHp() const override { return 100; }
	const Property<int>& ReactiveHealth() const override { return State.Health(); }
	float Normalize() const override { return State.HealthNormalized(); }
	void SetNormalize(float) override {}
	void Init(int maxHp) override { State.InitHealthLimit(maxHp); }
	int Subtract(int damage) override { return damage; }
	void Receive(float) override {}
	void Receive(float, RestoreHealthMethod) override {}
	void Restore() override {}

	IUnitState& State;
};

// Writes a requested death down instead of carrying it out. Told is a reference, so the list must
// outlive this.
struct ToldDeath : IDeathHandler
{
	explicit ToldDeath(std::vector<std::string>& told) : Told(told) {}

	const Event<>& OnDead() const override { return Never; }
	const Event<>& OnRevive() const override { return Never; }
	void RequestDeath(bool) override { Told.push_back("death"); }
	void StopDeathRequest() override {}
	void Death() override {}
	void Revive() override {}

	std::vector<std::string>& Told;
	Event<> Never;
};

// Lets skills strike without hurting anybody: SendDamage only raises OnDamageSend. Some getters
// have nothing to return and throw, so a test that comes to need them stops there.
// SkillTaskManager dereferences Tasks, which is null until SetButtons was called.
struct PlainCombat : ICombatManager
{
	void Build(const UnitPreset&, Container&) override {}
	bool IsBuilt() const override { return true; }
	const Event<>& OnBuildComplete() const override { return Never; }
	IUnitReactionManager& ReactionManager() const override { throw NotImplementedException("ReactionManager"); }
	IActiveSkillsManager& ActiveSkills() const override { return *Active; }
	IPassiveSkillsManager& PassiveSkills() const override { return *Passive; }
	ICounterReactionsManager& CounterReactions() const override { throw NotImplementedException("CounterReactions"); }
	ISkillTaskManager& SkillTaskManager() const override { return *Tasks; }
	IDeathHandler& DeathHandler() const override { throw NotImplementedException("DeathHandler"); }
	void Initialize() override {}
	std::span<const Ref<IUnit>> EnemyAround() const override { return Enemies; }
	std::span<const Ref<IUnit>> Allies() const override { return {}; }
	IActiveEnemyProvider& EnemyProvider() const override { throw NotImplementedException("EnemyProvider"); }
	LayerMask HitLayers() const override { return {}; }
	void SetHitLayers(LayerMask) override {}
	void TakeHit(const std::shared_ptr<DamageObject>&) override {}
	void SendDamage(const DamageObject& damage, std::span<const Ref<IUnit>> targets) override
	{
		// The event carries a shared_ptr while damage is only borrowed, so listeners get a copy.
		Sent.Tell(damage.Copy());
		static_cast<void>(targets);
	}
	std::vector<Ref<IUnit>> TrySendDamage(const std::shared_ptr<DamageObject>&) override { return {}; }
	std::vector<Ref<IUnit>> TrySendDamage(const std::shared_ptr<DamageObject>&, const Vector3&) override { return {}; }
	std::vector<Ref<IUnit>> GetPotentialTargets(const DamageObject&, const Vector3&) const override { return {}; }
	void BreakThings(const DamageObject&, const Vector3&) const override {}
	const Event<std::shared_ptr<DamageObject>>& OnDamageSend() const override { return Sent; }
	bool CanInterrupt(int) override { return true; }
	void InterruptAll() override {}
	void Clear() override {}

	std::vector<Ref<IUnit>> Enemies;
	Event<> Never;
	Event<std::shared_ptr<DamageObject>> Sent;
	std::shared_ptr<IActiveSkillsManager> Active;
	std::shared_ptr<IPassiveSkillsManager> Passive;
	std::shared_ptr<ISkillTaskManager> Tasks;
};

// Unit is pointed at Body, so an Enemy must stay where it was made.
struct Enemy
{
	FreeBody Body;
	PartialUnit Unit;
};

} // namespace

// The parts refer to each other by address, so this must not move, and the order of the fields
// matters: State is built from Settings and SkillEnergy, Health from State.
struct SkillWorld::Parts
{
	explicit Parts(std::vector<std::string>& told) : Death(told)
	{
		Layers::Current().SetNames({"Default", "Enemy", "Player", "AreaCollider", "Environment"});
		Services.BindInstance<IConfigProviderService>(Configs);
		Services.BindInstance<ICameraManager>(Cameras);
		Services.Signals().DeclareOptional<SkillStartSignal>();
		Services.Signals().DeclareOptional<ActiveSkillLaunchedSignal>();
		Hero.SettingsPart = &Settings;
		Hero.EventsPart = &Services.Signals();
		Hero.StatePart = &State;
		Hero.HealthPart = &Health;
		Hero.BodyPart = &Body;
		Hero.MovementPart = &Movement;
		Hero.CombatManagerPart = &Combat;
		Hero.DeathHandlerPart = &Death;
		Hero.AnimatorPart = &Animator;
		Health.Init(100);
		// The managers come last, when the hero has his parts and the signals are declared.
		Combat.Active = std::make_shared<ActiveSkillsManager>(Hero, Families, Services);
		Combat.Passive = std::make_shared<PassiveSkillsManager>(Hero, Services);
	}

	Energy SkillEnergy;
	NoConfigs Configs;
	MockCameraManager Cameras;
	UnitSettings Settings;
	UnitSkillsEnabledStateConfig Families;
	Container Services;
	UnitState State{Settings, SkillEnergy, SkillEnergy};
	PlainHealth Health{State};
	FreeBody Body;
	StandingStill Movement;
	ToldDeath Death;
	EmptyUnitAnimator Animator;
	std::vector<std::unique_ptr<Enemy>> Enemies;
	PartialUnit Hero;
	PlainCombat Combat; // goes before the hero, as in the game
};

std::shared_ptr<IActiveSkill> TestSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	// Only two of the three constructor arguments are given; the container adds the bound config
	// provider. The skill keeps a reference to this model, which must outlive it.
	return services.Create<TestSkill>(unit, *this);
}

// Told is declared before _parts, so the list exists when Parts takes a reference to it, and is
// destroyed after it.
SkillWorld::SkillWorld() : _parts(std::make_unique<Parts>(Told)) {}
// Defined here because unique_ptr can delete Parts only where the type is complete.
SkillWorld::~SkillWorld() = default;

std::shared_ptr<TestSkillModel> SkillWorld::NewSkill(std::string key, std::string family)
{
	auto model = std::make_shared<TestSkillModel>();
	model->Key = std::move(key);
	model->SkillFamily = std::move(family);
	model->UseButtonTrigger = {ButtonState::Press};
	model->Told = &Told;
	// Captures nothing and takes key and list from the skill's model. The matching line about the
	// end comes from TestSkill::FinalizeSkill.
	model->Move = [](TestSkill& skill) -> Flow<> {
		skill.Model.Told->push_back(skill.Model.Key + " begins");
		co_await Seconds(1);
	};
	return model;
}

IUnit& SkillWorld::Hero() { return _parts->Hero; }
IActiveSkillsManager& SkillWorld::Skills() { return *_parts->Combat.Active; }
IPassiveSkillsManager& SkillWorld::Passives() { return *_parts->Combat.Passive; }
bool SkillWorld::Has(UnitAttribute attribute) { return _parts->State.Attributes().Has(attribute); }
void SkillWorld::Apply(UnitAttribute attribute) { _parts->State.Attributes().TryApply(attribute); }
void SkillWorld::Remove(UnitAttribute attribute) { _parts->State.Attributes().TryRemove(attribute); }

void SkillWorld::SetFamilies(const UnitSkillsEnabledStateConfig& families)
{
	_parts->Families = families;
	// The new manager gets the stored copy, not the caller's argument. A task manager from
	// SetButtons would still refer to the old one, so set families first.
	_parts->Combat.Active = std::make_shared<ActiveSkillsManager>(_parts->Hero, _parts->Families, _parts->Services);
}

ISkillTaskManager& SkillWorld::SetButtons(ActiveSkillsUsageSequence usage)
{
	_parts->Combat.Tasks = std::make_shared<PlayerSkillTaskManager>(
		_parts->Hero, Skills(), std::make_shared<ActiveSkillsUsageSequence>(std::move(usage)));
	return *_parts->Combat.Tasks;
}

IUnit& SkillWorld::AddEnemy(const Vector3& place)
{
	// unique_ptr keeps the enemy's address when the vector grows, which BodyPart and the returned
	// reference rely on. Spans from EnemyAround have no such hold: adding may move the list they
	// look at.
	Enemy& enemy = *_parts->Enemies.emplace_back(std::make_unique<Enemy>());
	enemy.Body.ForceMoveTo(place);
	enemy.Unit.BodyPart = &enemy.Body;
	_parts->Combat.Enemies.push_back(enemy.Unit);
	return enemy.Unit;
}

void SkillWorld::SetHealth(int health) { _parts->State.SetHealth(health); }

} // namespace rooftop
