#include "game/enemies/turns/AttackToken.h"
#include "game/core/GameTime.h"


#include <algorithm>

namespace rooftop {

static constexpr double LongestStandstill = 3; // seconds


bool AttackToken::IsAvailable() const { return _status == AttackTokenStatus::Ready && _nextAvailableTime <= GameTime(); }

void AttackToken::StartCooldown(float duration)
{
	_status = AttackTokenStatus::Ready;
	_nextAvailableTime = GameTime() + duration;
}

void AttackToken::TellProgress() { _progressTime = GameTime(); }

bool AttackToken::IsStuck() const
{
	return Holder && _status == AttackTokenStatus::Ready && GameTime() - _progressTime > LongestStandstill;
}

AttackTokenPool::AttackTokenPool(int tokensLimit, BotTokensManager& manager)
{
	for (int i = 0; i < tokensLimit; ++i)
		Return(*_tokens.emplace_back(std::make_unique<AttackToken>(manager)));
}

AttackToken* AttackTokenPool::TryRetrieve()
{
	const auto found = std::ranges::find_if(_free, &AttackToken::IsAvailable);
	if (found == _free.end())
		return nullptr;
	AttackToken* token = *found;
	_free.erase(found);
	return token;
}

} // namespace rooftop
