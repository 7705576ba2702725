/*
 * Decides when one enemy can take a turn, keep it or give it up. TryReceiveToken links the bot and
 * the token in both directions, and ForceTakeBackToken cuts both links. The other ways of
 * returning a token end in ForceReturnToken, which passes it to the token's own manager, where its
 * status decides the cooldown.
 */
#include "game/enemies/turns/Bot.h"

#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/enemies/behaviour/EnemyBehaviourStateData.h"
#include "game/enemies/controller/EnemyController.h"
#include "game/enemies/turns/AttackToken.h"
#include "game/enemies/turns/BotTokensManager.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

static constexpr double PauseAfterLostTurn = 2; // seconds

BotGroupId Bot::GroupId() const { return _enemy.BotGroupId(); }

bool Bot::IsAvailableForToken(const IUnit& target) const
{
	// A melee bot gets no turn against a target in the air.
	const bool canReach = GroupId() != BotGroupId::Melee || target.State().IsOnGround();
	return !HasToken() && canReach && _enemy.Data().Target.Get() == &target && _enemy.Unit().CanUseSkill()
		&& _enemy.ReadyToAttack();
}

bool Bot::AvailableForTokenTransfer() const
{
	return HasToken() && !_enemy.Unit().CombatManager().ActiveSkills().HasRunningSkill();
}

float Bot::GetAttackScore(const IUnit& target) const { return _enemy.Data().GetAttackScore(target); }

bool Bot::TryReceiveToken(AttackToken& token)
{
	if (HasToken() || !_enemy.EnableAI() || !_enemy.Unit().CanUseSkill() || !_enemy.ReadyToAttack())
		return false;
	token.Target = _enemy.Data().Target;
	token.GroupId = GroupId();
	token.Holder = this;
	// The progress time may date from an earlier holder. Without this, the token could count as
	// stuck as soon as it is handed over.
	token.TellProgress();
	_token = token;
	return true;
}

AttackToken* Bot::ForceTakeBackToken()
{
	// Read before the link is cleared, or the token's side would keep its holder.
	AttackToken* token = Token();
	_token = {};
	if (token)
		token->Holder = nullptr;
	return token;
}

void Bot::ForceReturnToken()
{
	if (AttackToken* token = ForceTakeBackToken())
		token->Manager().TakeBackToken(*token);
}

bool Bot::NeedsToken() const
{
	const IUnit& unit = _enemy.Unit();
	const IUnitAttributesState& attributes = unit.State().Attributes();
	const bool mayStrikeSoon = unit.CanUseSkill() || !attributes.Has(UnitAttribute::TakingDamage);
	return unit.CombatManager().ActiveSkills().HasRunningSkill()
		|| attributes.Has(UnitAttribute::IgnoreTokenReturnOnHit) || (_enemy.Data().IsTargetFound() && mayStrikeSoon);
}

bool Bot::TryReturnToken()
{
	AttackToken* token = Token();
	if (!token)
		return false;
	if (token->Status() == AttackTokenStatus::Ready)
	{
		if (NeedsToken())
			return false;
		// Marks the unused turn before it goes back: BotGroup::TakeBackToken starts no cooldown
		// for a token that is still Ready.
		token->Interrupt();
	}
	ForceReturnToken();
	return true;
}

void Bot::InterruptToken()
{
	if (AttackToken* token = Token())
		token->Interrupt();
	ForceReturnToken();
}

void Bot::LoseTurn()
{
	InterruptToken();
	// ReadyToAttack isn't asked here; the pause is only written to the shared data, after the
	// token has gone back.
	_enemy.Data().AllowedToAttackTime = GameTime() + PauseAfterLostTurn;
}

} // namespace rooftop
