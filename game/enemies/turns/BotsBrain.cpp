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
		for (Bot* bot : std::vector(_bots))
			RegisterBot(*bot);
	});
}

BotsBrain::~BotsBrain() = default;

int BotsBrain::TotalAttacks() const
{
	int attacks = _playerTargetManager ? _playerTargetManager->TotalAttacks() : 0;
	for (const auto& manager : _neutralTargetManagers)
		attacks += manager->TotalAttacks();
	return attacks;
}

void BotsBrain::SetPlay(bool isPlaying)
{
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
	if (_playerTargetManager)
		_playerTargetManager->ForceTakeBackTokens();
	for (const auto& manager : _neutralTargetManagers)
		manager->ForceTakeBackTokens();
}

void BotsBrain::RegisterBot(Bot& bot)
{
	if (std::ranges::find(_bots, &bot) == _bots.end())
		_bots.push_back(&bot);
	if (_playerTargetManager)
		_playerTargetManager->RegisterBot(bot);
	for (const auto& manager : _neutralTargetManagers)
		manager->RegisterBot(bot);
}

void BotsBrain::RemoveBot(Bot& bot)
{
	std::erase(_bots, &bot);
	if (_playerTargetManager)
		_playerTargetManager->RemoveBot(bot);
	for (const auto& manager : _neutralTargetManagers)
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
	if (std::ranges::any_of(_neutralTargetManagers, [&](const auto& manager) { return manager->Target() == &target; }))
		return;
	auto manager = std::make_unique<BotTokensManager>(_configs.GetTargetConfig(target), _transfer, target);
	if (!isPlayer)
		return void(_neutralTargetManagers.push_back(std::move(manager)));
	for (Bot* bot : _bots)
		manager->RegisterBot(*bot);
	_playerTargetManager = std::move(manager);
}

void BotsBrain::RemoveTarget(IUnit& target)
{
	if (_playerTargetManager && _playerTargetManager->Target() == &target)
		return _playerTargetManager->SetTarget(nullptr);
	std::erase_if(_neutralTargetManagers, [&](const auto& manager) {
		const bool isOver = manager->Target() == &target;
		if (isOver)
			manager->ForceTakeBackTokens();
		return isOver;
	});
}

Flow<> BotsBrain::GiveTurns()
{
	while (true)
	{
		Tick();
		co_await Seconds(BrainTickRate);
	}
}

// An error mustn't end the fight.
void BotsBrain::Tick()
try
{
	if (_playerTargetManager)
		_playerTargetManager->Tick();
	for (const auto& manager : _neutralTargetManagers)
		manager->Tick();
}
catch (...)
{
	Log::Current().WriteException(std::current_exception(), "BotsBrain");
}

} // namespace rooftop
