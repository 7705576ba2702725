/*
 * Takes a hit's damage from the unit's health and, once the unit is dead, decides how the death
 * goes on. A living unit first loses health, which is signalled and rewarded; then the same call
 * checks for death, so one hit can both wound and kill. Kill either leaves the death to a reaction
 * of the hit and lets the handling go on, or starts a knockdown or requests the death itself and
 * stops it.
 */
#include "base/container/Container.h"
#include "base/maths/Maths.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/combat/IDeathHandler.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ImpactEffectsSettings.h"
#include "game/combat/ReactionKinds.h"
#include "game/combat/handlers/AbstractDamageHandler.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/signals/SubtractUnitHealthSignal.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/IsDead.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSignals.h"
#include "game/units/UnitSkin.h"

#include <algorithm>

namespace rooftop {

// What a hit costs, what it brings whoever dealt it, and how somebody without health dies.
struct SubtractHealthHandler final : AbstractDamageHandler
{
	void Construct(ICombatMessagesReceiver& messages, const ImpactEffectsSettings& impact,
		const IActiveEnemyProvider& enemies, const ICameraManager& cameras, SignalBus& signals);

	HitGoesOn HandleDamage(IUnit& unit, const Hit& hit, DamageHandlerArguments& arguments) override
	{
		// A unit already without health skips the subtraction, its signals and the reward, but
		// still reaches Kill below.
		if (unit.Health().CurrentHp() > 0)
			Subtract(unit, *hit);
		if (!IsDead(unit))
			return HitGoesOn::Yes;
		// Has to be read before Kill, which changes these attributes. A further hit on a unit that
		// already has one of them doesn't count as lethal.
		arguments.IsLethal = !unit.State().Attributes().HasAny(UnitAttribute::DeadAttributes);
		return Kill(unit, *hit);
	}

	DESCRIBED(SubtractHealthHandler)

private:
	void Subtract(IUnit& unit, const DamageObject& hit);
	HitGoesOn Kill(IUnit& unit, DamageObject& hit);
	void PlayKillSlowMotion(const IUnit& unit) const;

	ICombatMessagesReceiver* _messages = nullptr;
	const ImpactEffectsSettings* _impact = nullptr;
	const IActiveEnemyProvider* _enemies = nullptr;
	const ICameraManager* _cameras = nullptr;
	SignalBus* _signals = nullptr;
};
DESCRIBE_DERIVED(SubtractHealthHandler, AbstractDamageHandler)

void SubtractHealthHandler::Construct(ICombatMessagesReceiver& messages, const ImpactEffectsSettings& impact,
	const IActiveEnemyProvider& enemies, const ICameraManager& cameras, SignalBus& signals)
{
	_messages = &messages;
	_impact = &impact;
	_enemies = &enemies;
	_cameras = &cameras;
	_signals = &signals;
}

// The skill energy that a hit brings whoever dealt it.
static int GetFocus(const IUnit& inflictor, const DamageObject& hit, int damage)
{
	if (hit.Has(DamageAttribute::NoFocus))
		return 0;
	float bonus = inflictor.Stats().GetStat(StatsUtility::AttackPowerHealthBonusScaler);
	if (hit.Has(DamageAttribute::ComboFinished))
		bonus += inflictor.Stats().GetStat(StatsUtility::AttackPowerComboBonusScaler);
	// The damage becomes a float before the division, so 25 counts as 2.5 and not as 2. With 100
	// damage and bonuses of 0.2 and 0.3 this gives 10 * 1.5 = 15.
	return SaturatedCast<int>(static_cast<float>(damage) / 10 * (1 + bonus));
}

void SubtractHealthHandler::Subtract(IUnit& unit, const DamageObject& hit)
{
	const int damage = RoundToInt(hit.Damage);
	const int lost = unit.Health().Subtract(damage);
	// Both signals carry what Health reported as lost, not the damage asked for, and go out even
	// if the hit has no inflictor.
	unit.Events().Tell(SubtractHealthSignal{lost});
	_signals->Tell(SubtractUnitHealthSignal{unit, hit.Inflictor, lost, {hit.Attributes.begin(), hit.Attributes.end()}});
	if (damage <= 0 || !hit.Inflictor)
		return;
	// The energy and the text count the whole damage, even if the unit had less health left.
	if (const int focus = GetFocus(*hit.Inflictor, hit, damage); focus > 0)
		hit.Inflictor->State().ReceiveSkillEnergy(focus);
	_messages->BuildMessage(unit, hit.Attributes.Items(), damage, hit.Inflictor.Get());
}

// Whether what follows from the hit sees to the death itself.
static bool HasReactionThatLetsDie(const IUnit& unit, const DamageObject& hit)
{
	// Either attribute, one on the hit and one on the unit, rules out that a reaction takes over
	// the death, whatever the list holds.
	if (hit.Has(DamageAttribute::IgnoreDeathValidationReactions)
		|| unit.State().Attributes().Has(UnitAttribute::DontReactToHit))
		return false;
	IUnitReactionManager& reactions = unit.CombatManager().ReactionManager();
	return std::ranges::any_of(hit.Reactions,
		[&](const Owned<UnitReactionData>& data) { return reactions.GetReaction(KindOf(*data)).HasDeathValidator(); });
}

HitGoesOn SubtractHealthHandler::Kill(IUnit& unit, DamageObject& hit)
{
	ICombatManager& combat = unit.CombatManager();
	IUnitAttributesState& attributes = unit.State().Attributes();
	const bool isPlayer = unit.Team() == UnitType::Player;
	const bool isStatic = attributes.Has(UnitAttribute::StaticUnit); // perhaps by a skill, which ends here
	if (!isPlayer)
	{
		// Only other units lose their skills here; the player keeps his.
		combat.ActiveSkills().Clear();
		combat.PassiveSkills().Clear();
		// Applied anew because clearing the skills may have removed it, and the unit should stay
		// static while it dies.
		if (isStatic)
			attributes.TryApply(UnitAttribute::StaticUnit);
	}
	attributes.TryApply(UnitAttribute::Dying);

	const bool isKnockedDown = hit.Has(DamageAttribute::KnockDown);
	// With the list emptied, the check below finds nothing, so the hit's own reactions can't take
	// over this death.
	if (isKnockedDown)
		hit.Reactions.Clear();
	// The handling goes on so that the reaction can still start; no death is requested and nothing
	// slows down here.
	if (HasReactionThatLetsDie(unit, hit))
		return HitGoesOn::Yes;
	// The player and static units are never knocked down on dying: their death is requested
	// directly, even after a finished combo.
	if (!isPlayer && !isStatic && (isKnockedDown || hit.Has(DamageAttribute::ComboFinished)))
	{
		// What still runs is ended first, so that the knockdown doesn't start beside it.
		combat.ReactionManager().InterruptAll();
		combat.ReactionManager().TryStart(Make<KnockdownReactionData>());
	}
	else
		combat.DeathHandler().RequestDeath(false);
	PlayKillSlowMotion(unit);
	return HitGoesOn::No;
}

// Slows the game down when the last enemy dies, or each one if the settings say so.
void SubtractHealthHandler::PlayKillSlowMotion(const IUnit& unit) const
{
	// With the setting off, two active enemies are too many for slow motion, while one or none
	// will do.
	const bool isFelt = _impact->SlowMotionOnEachKill || _enemies->ActiveEnemy().Count() < 2;
	if (isFelt && unit.Team() != UnitType::Player && unit.Skin().HasLimbs())
		_cameras->SlowDown(_impact->EnemyDeadSlowMotionSettings);
}

} // namespace rooftop
