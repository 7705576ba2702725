#pragma once

#include "game/enemies/BrainConfig.h"

#include <vector>

namespace rooftop {

class AttackToken;
class AttackTokenPool;
class Bot;
class BotTokensManager;
class IUnit;

// Those enemies of one group who may attack one target, and how many of them do so at once.
class BotGroup
{
public:
	BotGroup(const BotGroupConfig& config, AttackTokenPool& pool) : _config(config), _pool(pool) {}

	BotGroupId GroupId() const { return _config.GroupId; }
	void SetConfig(const BotGroupConfig& config) { _config = config; }
	bool IsEmpty() const { return _bots.empty(); }

	void RegisterBot(Bot& bot); // adds each bot only once
	void RemoveBot(Bot& bot) { std::erase(_bots, &bot); }

	// Takes back this manager's tokens that their holders don't need.
	void TakeBackTokens(const BotTokensManager& manager);
	void ForceTakeBackTokens();
	void TakeBackToken(AttackToken& token);

	// Finds the bots that could attack now, the best first. The next two functions use this.
	void CacheAvailableBots(const IUnit& target);

	// Gives the best of them the turn of a bot whose attack hasn't begun, if its score is higher by more than `cost`.
	bool TryTransferToken(const IUnit& target, const BotTokensManager& manager, float cost);
	bool TryDistributeToken();

private:
	struct ReadyBot
	{
		rooftop::Bot* Bot;
		float Score;
	};

	BotGroupConfig _config;
	AttackTokenPool& _pool;
	std::vector<Bot*> _bots;
	std::vector<ReadyBot> _readyToAttackBots;
};

} // namespace rooftop
