#pragma once

#include "game/enemies/turns/AttackToken.h"
#include "game/enemies/turns/BotGroup.h"
#include "game/units/IUnit.h"

namespace rooftop {

class ITokenTransferConfiguration;

// Hands out the turns to attack one target. Each tick gives away one at most.
class BotTokensManager
{
public:
	BotTokensManager(std::shared_ptr<const BrainConfig> config, const ITokenTransferConfiguration& transfer, IUnit& target);

	// If the target changes, the manager keeps its bots and tokens.
	IUnit* Target() const { return _target.Get(); }
	void SetTarget(IUnit* target) { _target = target; }

	int TotalAttacks() const { return _totalAttacks; }

	void RegisterBot(Bot& bot);
	void RemoveBot(Bot& bot);

	void TakeBackToken(AttackToken& token);
	void ForceTakeBackTokens(); // takes all tokens of its bots, also those of other managers

	void Tick();

private:
	BotGroup* Find(BotGroupId id);
	BotGroup& FindOrAdd(const BotGroupConfig& config);
	bool HasBots(const BotGroupsPrioritySequence& sequence);
	const BotGroupsPrioritySequence* GetPrioritySequence();
	void TakeBackFromStuckBots();
	bool TrySendToken(BotGroup& group);

	std::shared_ptr<const BrainConfig> _config;
	const ITokenTransferConfiguration& _transfer;
	Ref<IUnit> _target;
	AttackTokenPool _pool;
	std::vector<std::unique_ptr<BotGroup>> _groups;
	int _totalAttacks = 0;
};

} // namespace rooftop
