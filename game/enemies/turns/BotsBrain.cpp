/*
 * Runs the fight of all registered bots, with one token manager for each target. While playing, it
 * follows the target storage through two subscriptions and ticks the managers in a loop; stopping
 * ends both and takes the tokens back. The player's manager is kept when his unit changes or goes,
 * while the manager of another unit goes with its target.
 */
#include "game/enemies/turns/BotsBrain.h"

#include "base/Guid.h"
#include "base/Log.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/turns/BotTokensManager.h"
#include "game/signals/CampaignSignals.h"
#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

static constexpr double BrainTickRate = 0.1; // seconds

BotsBrain::BotsBrain(const IBotsBrainConfigStorage& configs, const ITokenTransferConfiguration& transfer,
	IBotTargetsStorage& targets, ISignalObservable& signals)
	: _id(Guid::New().ToString()), _configs(configs), _transfer(transfer), _targets(targets)
{
	AddStoredTargets();
	_missionChanged = signals.Subscribe<CampaignStateChangedSignal>([this] {
		// Works on a copy, since RegisterBot may change the list. Managers of defended units get
		// the earlier bots here; a group skips those it already has.
		for (Bot* bot : std::vector(_bots))
			RegisterBot(*bot);
	});
}

// Defined here because the header only declares BotTokensManager, and deleting the managers needs
// the whole type.
BotsBrain::~BotsBrain() = default;

int BotsBrain::TotalAttacks() const
{
	int attacks = 0;
	for (const auto& manager : _managers)
		attacks += manager->TotalAttacks();
	return attacks;
}

void BotsBrain::SetPlay(bool isPlaying)
{
	// Stops everything first, so that a second call with true doesn't leave two loops or double
	// subscriptions.
	_loop.Stop();
	_targetAdded = {};
	_targetRemoved = {};
	if (isPlaying)
	{
		AddStoredTargets(); // the hero may have been switched meanwhile
		_targetAdded = _targets.OnTargetAdd().Subscribe([this](IUnit& target) { AddTarget(target); });
		_targetRemoved = _targets.OnTargetRemove().Subscribe([this](IUnit& target) { RemoveTarget(target); });
		_loop.Start(GiveTurns());
		return;
	}
	for (const auto& manager : _managers)
		manager->ForceTakeBackTokens();
}

void BotsBrain::RegisterBot(Bot& bot)
{
	if (std::ranges::find(_bots, &bot) == _bots.end())
		_bots.push_back(&bot);
	for (const auto& manager : _managers)
		manager->RegisterBot(bot);
}

void BotsBrain::RemoveBot(Bot& bot)
{
	std::erase(_bots, &bot);
	for (const auto& manager : _managers)
		manager->RemoveBot(bot);
}

void BotsBrain::AddStoredTargets()
{
	for (const Ref<IUnit>& target : _targets.Targets())
		if (target)
			AddTarget(*target);
}

// All enemies may attack the player's new unit at once. A unit that he defends is only a target for enemies who come later,
// until the mission changes.
void BotsBrain::AddTarget(IUnit& target)
{
	const bool isPlayer = target.Team() == UnitType::Player;
	if (isPlayer && _playerTargetManager)
		return _playerTargetManager->SetTarget(&target);
	// Stored targets are added again at each start, so known ones must be skipped.
	if (std::ranges::any_of(_managers, [&](const auto& manager) { return manager->Target() == &target; }))
		return;
	auto manager = std::make_unique<BotTokensManager>(_configs.GetTargetConfig(target), _transfer, target);
	if (!isPlayer)
		return void(_managers.push_back(std::move(manager)));
	for (Bot* bot : _bots)
		manager->RegisterBot(*bot);
	// The manager lives on the heap, so this pointer stays valid when the vector moves its
	// elements.
	_playerTargetManager = _managers.insert(_managers.begin(), std::move(manager))->get();
}

void BotsBrain::RemoveTarget(IUnit& target)
{
	// The manager stays, as `_playerTargetManager` still points to it. Without a target it takes
	// tokens back but hands out none.
	if (_playerTargetManager && _playerTargetManager->Target() == &target)
		return _playerTargetManager->SetTarget(nullptr);
	std::erase_if(_managers, [&](const auto& manager) {
		const bool isOver = manager->Target() == &target;
		// Must happen before the manager is erased, because the tokens die with its pool.
		if (isOver)
			manager->ForceTakeBackTokens();
		return isOver;
	});
}

Flow<> BotsBrain::GiveTurns()
{
	while (true)
	{
		// Ticks before it waits, so the first turns don't lag by a tick.
		Tick();
		co_await Seconds(BrainTickRate);
	}
}

// An error mustn't end the fight.
void BotsBrain::Tick()
try
{
	for (const auto& manager : _managers)
		manager->Tick();
}
catch (...)
{
	Log::Current().WriteException(std::current_exception(), "BotsBrain");
}

} // namespace rooftop
