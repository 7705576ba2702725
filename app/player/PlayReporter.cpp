#include "app/player/PlayReporter.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/ICampaignMissionDatabase.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionState.h"
#include "game/missions/SpawnPointId.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/SubtractUnitHealthSignal.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSignals.h"
#include "game/units/UnitType.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/wallet/IInventoryService.h"

namespace rooftop {

namespace {

std::string KindOf(const IUnit& unit) { return std::string(unit.Stats().Preset().Id.View()); }

} // namespace

PlayReporter::PlayReporter(Container& services, std::function<void(const std::string& line)> tell)
	: _services(services), _tell(std::move(tell))
{
	SignalBus& game = services.Signals();
	const IUnitFactory& units = services.Resolve<IUnitFactory>();
	_subscriptions.push_back(units.OnSpawnUnit().Subscribe([this](IUnit& unit) {
		if (unit.Team() == UnitType::Enemy)
			MeetEnemy(unit);
	}));
	_subscriptions.push_back(units.OnSpawnPlayer().Subscribe([this](IUnit& hero) { MeetHero(hero); }));
	_subscriptions.push_back(game.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
		if (signal.State == BattleLoopState::Started)
			BeginMission();
		else
			ForgetEnemies(); // those who are left go before another try
	}));
	_subscriptions.push_back(game.Subscribe<SubtractUnitHealthSignal>(
		[this](const SubtractUnitHealthSignal& signal) { LoseHealth(*signal.Unit); }));
	_subscriptions.push_back(game.Subscribe<UnitDeathSignal>([this] { TellWithTime(_hero + " falls"); }));
	_subscriptions.push_back(game.Subscribe<StopMissionAnalyticsSignal>(
		[this](const StopMissionAnalyticsSignal& signal) { _isWon = signal.MissionState == MissionState::CompleteWithSuccess; }));
	_subscriptions.push_back(game.Subscribe<CampaignMissionCompleteEndSignal>([this] { EndMission(); }));
}

void PlayReporter::MeetEnemy(const IUnit& enemy)
{
	++_enemies[KindOf(enemy)];
	++_left;
}

void PlayReporter::MeetHero(const IUnit& hero)
{
	const std::string last = std::exchange(_hero, KindOf(hero));
	if (!last.empty() && last != _hero)
		TellWithTime(_hero + " takes over");
}

void PlayReporter::BeginMission()
{
	const int level = _services.ResolveOwned<ICampaignLevelProvider>()->CurrentLevel();
	const auto mission = _services.Resolve<ICurrentMissionInfoProvider>().CurrentMissionInfo();
	std::string enemies;
	for (const auto& [kind, count] : _enemies)
		enemies += Format("{0}{1} {2}", enemies.empty() ? "" : ", ", count, kind);
	_start = FrameLoop::Current().Time().Time();
	_cash = _services.ResolveOwned<IInventoryService>()->GetCash().Amount.Value();
	_tell(Format("Mission {0}, \"{1}\": {2} at {3} against {4}", level,
		_services.Resolve<ICampaignMissionDatabase>().GetMission(level).Name, _hero, mission->MissionStartPoint(), enemies));
}

void PlayReporter::LoseHealth(const IUnit& unit)
{
	if (unit.Team() != UnitType::Enemy || unit.Health().CurrentHp() > 0)
		return;
	--_left;
	TellWithTime(Format("{0} beats a {1}, {2} left", _hero, KindOf(unit), _left));
}

void PlayReporter::EndMission()
{
	const int paid = _services.ResolveOwned<IInventoryService>()->GetCash().Amount.Value() - _cash;
	TellWithTime(Format("{0}, {1} cash", _isWon ? "won" : "lost", paid));
	++_endedMissions;
}

void PlayReporter::ForgetEnemies()
{
	_enemies.clear();
	_left = 0;
}

void PlayReporter::TellWithTime(const std::string& what)
{
	_tell(Format("  {0:000} s  {1}", FrameLoop::Current().Time().Time() - _start, what));
}

} // namespace rooftop
