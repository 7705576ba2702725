#include "app/player/PlayReporter.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "base/time/Duration.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/IBeaconService.h"
#include "game/city/ICar.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/ICampaignMissionDatabase.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionState.h"
#include "game/missions/SpawnPointId.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/EventMissionSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/SubtractUnitHealthSignal.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitStats.h"
#include "game/units/IsDead.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSignals.h"
#include "game/units/UnitType.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/core/MissionType.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/skills/SkillSignals.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

namespace {

std::string KindOf(const IUnit& unit) { return std::string(unit.Stats().Preset().Id.View()); }

} // namespace

PlayReporter::PlayReporter(Container& services, std::function<void(const std::string& line)> tell)
	: _services(services), _tell(std::move(tell))
{
	const IUnitFactory& units = services.Resolve<IUnitFactory>();
	_subscriptions.push_back(units.OnSpawnUnit().Subscribe([this](IUnit& unit) {
		std::erase_if(_enemies, [](const Ref<IUnit>& enemy) { return !enemy; });
		if (unit.Team() == UnitType::Enemy)
			_enemies.push_back(unit);
	}));
	_subscriptions.push_back(units.OnSpawnPlayer().Subscribe([this](IUnit& hero) { _hero = KindOf(hero); }));
	Hear<SubtractUnitHealthSignal>([this](const SubtractUnitHealthSignal& signal) { LoseHealth(*signal.Unit); });
	Hear<UnitDeathSignal>([this] { TellWithTime(_hero + " falls"); });
	HearOfMissions();
	HearOfGains();
}

template<class Signal, class Handler>
void PlayReporter::Hear(Handler handler)
{
	_subscriptions.push_back(_services.Signals().Subscribe<Signal>(std::move(handler)));
}

// Each family tells in its own way that a mission begins and how it ends.
void PlayReporter::HearOfMissions()
{
	Hear<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) { // side missions, too
		if (signal.State == BattleLoopState::Started)
			BeginMission(_services.Resolve<ICurrentMissionInfoProvider>().CurrentMissionInfo());
	});
	Hear<StopMissionAnalyticsSignal>(
		[this](const StopMissionAnalyticsSignal& signal) { _isWon = signal.MissionState == MissionState::CompleteWithSuccess; });
	Hear<CampaignMissionCompleteEndSignal>([this] { EndMission(MissionFamily::Campaign, _isWon); });
	Hear<SideMissionCompletedSignal>([this] { EndMission(MissionFamily::Side, true); });
	Hear<SideMissionFailedSignal>([this] { EndMission(MissionFamily::Side, false); });

	Hear<EncounterStatusChangedSignal>([this](const EncounterStatusChangedSignal& signal) {
		if (signal.Status == EncounterStatus::Accept)
			BeginMission(signal.MissionInfo);
		else if (signal.Status == EncounterStatus::Complete || signal.Status == EncounterStatus::Fail)
			EndMission(MissionFamily::Encounter, signal.Status == EncounterStatus::Complete);
	});
	Hear<DazuCampAnalyticSignal>([this](const DazuCampAnalyticSignal& signal) {
		if (signal.Status == DazuCampStatus::Accept)
			BeginMission(signal.MissionInfo);
		else if (signal.Status > DazuCampStatus::Accept)
			EndMission(MissionFamily::DazuCamp, signal.Status == DazuCampStatus::Complete);
	});
	Hear<PortalMissionAnalyticSignal>([this](const PortalMissionAnalyticSignal& signal) {
		if (signal.Status == PortalMissionStatus::Accept)
			BeginMission(signal.MissionInfo);
		else if (signal.Status > PortalMissionStatus::Accept)
			EndMission(MissionFamily::Portal, signal.Status == PortalMissionStatus::Complete);
	});
	Hear<ArenaMissionStartedSignal>(
		[this] { BeginMission(_services.Resolve<IArenaMissionInfoProvider>().CurrentMissionInfo()); });
	Hear<ArenaMissionCompletedSignal>([this] { EndMission(MissionFamily::Arena, true); });
	Hear<ArenaMissionFailSignal>([this] { EndMission(MissionFamily::Arena, false); });

	_subscriptions.push_back(_services.Resolve<IPlayerProvider>().IsInBattle().Subscribe([this](bool isInBattle) {
		if (isInBattle)
			BeginEventMission();
	}));
	Hear<EventMissionLevelCompletedSignal>([this](const EventMissionLevelCompletedSignal& signal) {
		EndMission(MissionFamily::Event, signal.IsCompleteWithSuccess);
	});
	Hear<EventMissionLevelFailedSignal>([this](const EventMissionLevelFailedSignal& signal) {
		if (signal.Reason == EventMissionFailReason::PlayerDead)
			EndMission(MissionFamily::Event, false);
		_titles.erase(MissionFamily::Event); // else it waits for him when he comes back
	});
}

// Event missions stand in the city from the first moment, whether the player goes there or not.
void PlayReporter::BeginEventMission()
{
	const std::shared_ptr<const IMissionInfo> closest = _services.Resolve<IClosestMissionInfoProvider>().Get();
	if (closest && closest->Family() == MissionFamily::Event && closest != _eventMission.lock())
		BeginMission(closest);
}

void PlayReporter::HearOfGains()
{
	const auto tellOf = [this](const char* what, const auto& id) {
		if (!_hero.empty()) // with whom a game begins is no news
			TellWithTime(Format("New {0}: {1}", what, id));
	};
	Hear<CharacterObtainedSignal>([=](const auto& signal) { tellOf("hero", signal.CharacterId); });
	Hear<CharacterSkillObtainedSignal>([=](const auto& signal) { tellOf("skill", signal.SkillId); });
	Hear<CharacterSkinObtainedSignal>([=](const auto& signal) { tellOf("suit", signal.CharacterSkinId); });
	Hear<GadgetSkillObtainedSignal>([=](const auto& signal) { tellOf("skill of a gadget", signal.SkillId); });
}

void PlayReporter::BeginMission(const std::shared_ptr<const IMissionInfo>& mission)
{
	if (!mission)
		return;
	const Vector3 place = _services.Resolve<ISpawnPointsProvider>().Get(mission->MissionStartPoint()).Position();
	std::string enemies;
	for (const auto& [kind, count] : EnemiesNear(place))
		enemies += Format(count > 1 ? "{0}{1} x{2}" : "{0}{1}", enemies.empty() ? " against " : ", ", kind, count);
	const std::string title = _titles[mission->Family()] = TitleOf(*mission);
	if (mission->Family() == MissionFamily::Event)
		_eventMission = mission;
	_toldHero = _hero;
	_tell(Format("{0} ({1}): {2}{3}", title, mission->Type(), _hero, enemies));
}

// 'Mission 3 "Night shift"', 'Side mission "BackSeat"'
std::string PlayReporter::TitleOf(const IMissionInfo& mission) const
{
	if (mission.Family() != MissionFamily::Campaign)
		return Format("{0} mission \"{1}\"", mission.Family(), mission.Name());
	const int level = _services.ResolveOwned<ICampaignLevelProvider>()->CurrentLevel();
	return Format("Mission {0} \"{1}\"", level, _services.Resolve<ICampaignMissionDatabase>().GetMission(level).Name);
}

void PlayReporter::LoseHealth(const IUnit& unit)
{
	if (unit.Team() != UnitType::Enemy || !IsDead(unit))
		return;
	int left = 0;
	for (const auto& [kind, count] : EnemiesNear(unit.Body().Position()))
		left += count;
	TellWithTime(Format("{0} beaten, {1} left", KindOf(unit), left));
}

void PlayReporter::EndMission(MissionFamily family, bool isWon)
{
	const auto begun = _titles.find(family);
	if (begun == _titles.end())
		return;
	TellWithTime(Format("{0} is {1}. Cash: {2}", begun->second, isWon ? "won" : "lost",
		_services.ResolveOwned<IInventoryService>()->GetCash().Amount.Value()));
	_titles.erase(begun);
	++_endedMissions;
}

std::string PlayReporter::Situation() const
{
	const IUnit* hero = _services.Resolve<IPlayerProvider>().Player();
	std::string text = hero ? Format("{0} stands at {1}", _hero, hero->Body().Position()) : "There is no hero";
	for (const Ref<IUnit>& enemy : _services.Resolve<IActiveEnemyProvider>().AliveEnemies())
		text += Format(", a {0} at {1}", KindOf(*enemy), enemy->Body().Position());
	for (const BeaconPlace& beacon : _services.Resolve<IBeaconService>().Places())
		text += Format(", a beacon at {0}", beacon.Position);
	if (const Ref<ICar> car = _services.Resolve<IMissionCarsRepository>().HidingFromChaseCar())
		text += Format(", a car gets away at {0}", car->Body().Position());
	text += ". On the screen: " + std::string(_services.Resolve<IViewNavigationTrackingService>().CurrentViewName());
	for (const PointerEvents* button : EventSystem::Current().FindPressable())
		text += " " + button->Object().Name();
	return text;
}

std::map<std::string, int> PlayReporter::EnemiesNear(const Vector3& place) const
{
	constexpr float Near = 60; // others wait elsewhere in the town
	std::map<std::string, int> near;
	for (const Ref<IUnit>& enemy : _enemies)
		if (enemy && !IsDead(*enemy) && (enemy->Body().Position() - place).Length() < Near)
			++near[KindOf(*enemy)];
	return near;
}

void PlayReporter::TellWithTime(const std::string& what)
{
	const std::string last = std::exchange(_toldHero, _hero); // nobody counts those whom he passes on the way to another
	if (!last.empty() && last != _hero)
		TellWithTime(_hero + " takes over");
	const Duration time = Duration::FromSeconds(FrameLoop::Current().Time().UnscaledTime());
	_tell(Format("  {0:00}:{1:00}  {2}", static_cast<int>(time.TotalMinutes()), time.Seconds(), what));
}

} // namespace rooftop
