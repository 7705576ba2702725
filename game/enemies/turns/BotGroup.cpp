/*
 * Shares out the turns among the bots of one group. CacheAvailableBots must run first in each
 * round, since TryTransferToken and TryDistributeToken both read its sorted list. Bots are held by
 * plain pointers, so a bot must be removed before it is destroyed.
 */
#include "game/enemies/turns/BotGroup.h"

#include "game/enemies/turns/AttackToken.h"
#include "game/enemies/turns/Bot.h"

#include <algorithm>

namespace rooftop {

void BotGroup::RegisterBot(Bot& bot)
{
	if (std::ranges::find(_bots, &bot) == _bots.end())
		_bots.push_back(&bot);
}

void BotGroup::TakeBackTokens(const BotTokensManager& manager)
{
	for (Bot* bot : _bots)
		if (bot->HasToken() && &bot->Token()->Manager() == &manager)
			bot->TryReturnToken();
}

void BotGroup::ForceTakeBackTokens()
{
	for (Bot* bot : _bots)
		bot->ForceReturnToken();
}

void BotGroup::TakeBackToken(AttackToken& token)
{
	if (token.Status() == AttackTokenStatus::Interrupted)
		token.StartCooldown(_config.TakeBackTokenCooldown);
	else if (token.Status() == AttackTokenStatus::Used)
		token.StartCooldown(_config.TokenCooldown);
}

void BotGroup::CacheAvailableBots(const IUnit& target)
{
	_readyToAttackBots.clear();
	for (Bot* bot : _bots)
		if (bot->IsAvailableForToken(target))
		{
			const ReadyBot ready{bot, bot->GetAttackScore(target)};
			// Inserts before the first lower score, so equal scores keep the order of
			// registration: 5, 8, 5 becomes 8, 5, 5.
			const auto place = std::ranges::find_if(
				_readyToAttackBots, [&](const ReadyBot& other) { return ready.Score > other.Score; });
			_readyToAttackBots.insert(place, ready);
		}
}

bool BotGroup::TryTransferToken(const IUnit& target, const BotTokensManager& manager, float cost)
{
	Bot* holder = nullptr;
	float highest = 0;
	for (Bot* bot : _bots)
	{
		const float score = bot->GetAttackScore(target);
		if (score > highest && bot->AvailableForTokenTransfer() && bot->Token()->IsAvailable()
			&& &bot->Token()->Manager() == &manager)
		{
			holder = bot;
			highest = score;
		}
	}
	// With a cost of 2 and a holder at 5, a score of 7 isn't enough, but 7.5 is.
	if (!holder || _readyToAttackBots.empty() || _readyToAttackBots.front().Score <= highest + cost)
		return false;

	AttackToken& token = *holder->ForceTakeBackToken();
	const bool isMoved = _readyToAttackBots.front().Bot->TryReceiveToken(token);
	// Receiving can still fail. Then the old holder gets the token back, and if he refuses too, it
	// stays free.
	if (!isMoved && !holder->TryReceiveToken(token))
		TakeBackToken(token);
	return isMoved;
}

bool BotGroup::TryDistributeToken()
{
	if (_pool.CountHeldBy(GroupId()) >= _config.MaxAttackers)
		return false;
	AttackToken* token = _pool.FindFree();
	// Stops at the first bot that accepts. One who has just got a transferred token is still in
	// the list, but refuses a second.
	return token && std::ranges::any_of(
		_readyToAttackBots, [&](const ReadyBot& ready) { return ready.Bot->TryReceiveToken(*token); });
}

} // namespace rooftop
