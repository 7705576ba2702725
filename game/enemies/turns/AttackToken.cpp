/*
 * Keeps the state of the turns for one target: who holds each, whether its attack is over, and
 * when it can be given again.
 */
#include "game/enemies/turns/AttackToken.h"
#include "game/core/GameTime.h"

#include <algorithm>

namespace rooftop {

static constexpr double LongestStandstill = 3; // seconds

bool AttackToken::IsAvailable() const { return _status == AttackTokenStatus::Ready && _nextAvailableTime <= GameTime(); }

void AttackToken::StartCooldown(float duration)
{
	// The token is Ready at once, but IsAvailable also waits for the time: a cooldown of 2 started
	// at 10 ends at 12.
	_status = AttackTokenStatus::Ready;
	_nextAvailableTime = GameTime() + duration;
}

void AttackToken::TellProgress() { _progressTime = GameTime(); }

bool AttackToken::IsStuck() const
{
	// A token without a holder, or one already used or interrupted, can't be stuck, however old
	// its progress time is.
	return Holder && _status == AttackTokenStatus::Ready && GameTime() - _progressTime > LongestStandstill;
}

AttackTokenPool::AttackTokenPool(int tokensLimit, BotTokensManager& manager)
{
	for (int i = 0; i < tokensLimit; ++i)
		_tokens.push_back(std::make_unique<AttackToken>(manager));
}

AttackToken* AttackTokenPool::FindFree() const
{
	const auto found = std::ranges::find_if(
		_tokens, [](const auto& token) { return !token->Holder && token->IsAvailable(); });
	return found == _tokens.end() ? nullptr : found->get();
}

int AttackTokenPool::CountHeldBy(BotGroupId group) const
{
	return static_cast<int>(std::ranges::count_if(
		_tokens, [&](const auto& token) { return token->Holder && token->GroupId == group; }));
}

} // namespace rooftop
