/*
 * Runs the turns against one target. Each tick first frees the tokens of stuck bots, then picks a
 * priority sequence and tries its groups in order until one hands out a free token. The groups
 * share one pool, so the manager's limit holds across them, next to each group's own. The count of
 * attacks handed out also drives the choice of the next sequence.
 */
#include "game/enemies/turns/BotTokensManager.h"

#include "game/enemies/turns/Bot.h"
#include "game/units/IUnit.h"
#include "game/units/IsDead.h"
#include "metagame/config/enemies/ITokenTransferConfiguration.h"

#include <algorithm>

namespace rooftop {

// The pool reads the limit from the member, because the parameter has been moved from by then. So
// `_config` must stay declared before `_pool`.
BotTokensManager::BotTokensManager(
	std::shared_ptr<const BrainConfig> config, const ITokenTransferConfiguration& transfer, IUnit& target)
	: _config(std::move(config)), _transfer(transfer), _target(target), _pool(_config->MaxAttackers, *this)
{
	for (const BotGroupConfig& group : _config->BaseGroupConfigs)
		FindOrAdd(group).SetConfig(group);
}

BotGroup* BotTokensManager::Find(BotGroupId id)
{
	const auto found = std::ranges::find(_groups, id, [](const auto& group) { return group->GroupId(); });
	return found == _groups.end() ? nullptr : found->get();
}

BotGroup& BotTokensManager::FindOrAdd(const BotGroupConfig& config)
{
	BotGroup* group = Find(config.GroupId);
	return group ? *group : *_groups.emplace_back(std::make_unique<BotGroup>(config, _pool));
}

// A group that the config doesn't list is made here, with only its id set.
void BotTokensManager::RegisterBot(Bot& bot) { FindOrAdd({.GroupId = bot.GroupId()}).RegisterBot(bot); }

void BotTokensManager::RemoveBot(Bot& bot)
{
	if (BotGroup* group = Find(bot.GroupId()))
		group->RemoveBot(bot);
}

// Groups are never erased, so the group is still there even when its last bot has left.
void BotTokensManager::TakeBackToken(AttackToken& token) { Find(token.GroupId)->TakeBackToken(token); }

void BotTokensManager::ForceTakeBackTokens()
{
	for (const auto& group : _groups)
		group->ForceTakeBackTokens();
}

bool BotTokensManager::HasBots(const BotGroupsPrioritySequence& sequence)
{
	return std::ranges::any_of(sequence.Groups, [this](BotGroupId id) {
		const BotGroup* group = Find(id);
		return group && !group->IsEmpty();
	});
}

const BotGroupsPrioritySequence* BotTokensManager::GetPrioritySequence()
{
	const List<BotGroupsPrioritySequence>& sequences = _config->PriorityConfig.Sequences;
	const auto count = std::ranges::count_if(sequences, [this](const auto& sequence) { return HasBots(sequence); });
	if (count == 0)
		return nullptr;
	// Takes turns among the sequences that have bots, the last one first. If only 0 and 2 of three
	// have bots, attack counts of 0, 1 and 2 choose 2, 0 and 2. The loop needs no end: `left` is
	// below `count`, so a match comes before the index runs out.
	auto left = _totalAttacks % count;
	for (int i = sequences.Count() - 1;; --i)
		if (HasBots(sequences[i]) && left-- == 0)
			return &sequences[i];
}

void BotTokensManager::Tick()
{
	TakeBackFromStuckBots();
	const BotGroupsPrioritySequence* sequence = GetPrioritySequence();
	if (!sequence)
		return;
	for (BotGroupId id : sequence->Groups)
		if (BotGroup* group = Find(id); group && !group->IsEmpty() && TrySendToken(*group))
		{
			++_totalAttacks;
			return;
		}
}

void BotTokensManager::TakeBackFromStuckBots()
{
	// A bot whose skill is running keeps his token, however long it takes.
	for (const auto& token : _pool.All())
		if (token->IsStuck() && token->Holder->AvailableForTokenTransfer())
			token->Holder->LoseTurn();
}

bool BotTokensManager::TrySendToken(BotGroup& group)
{
	// Comes first, so that tokens return even when the target is gone or dead, and bots who gave
	// theirs up can be cached again.
	group.TakeBackTokens(*this);
	const IUnit* target = Target();
	if (!target || IsDead(*target))
		return false;
	group.CacheAvailableBots(*target);
	// The result is ignored: a transfer moves a turn already counted, and a free token may still
	// go out in the same tick.
	group.TryTransferToken(*target, *this, _transfer.TokenTransferCost());
	return group.TryDistributeToken();
}

} // namespace rooftop
