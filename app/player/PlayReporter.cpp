/*
 * Listens to the game's signals and turns them into lines of text for the callback it was given. A
 * mission that begins goes on a list that holds at most one of each family; an end takes it off by
 * its family, and an end for a family that isn't listed tells nothing, so signals that overlap
 * still give one line. The tally of blows and the current hero are shared by all listed missions.
 * Lines with a time first tell of a change of hero that hasn't been told yet.
 */
#include "app/player/PlayReporter.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "base/time/Duration.h"
#include "engine/canvas/EventSystem.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/frame/FrameLoop.h"
#include "engine/localisation/Localization.h"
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
#include "game/missions/MissionMessageConfigurations.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionState.h"
#include "game/missions/SpawnPointId.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/EventMissionSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/signals/SubtractUnitHealthSignal.h"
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
#include "metagame/rules/gadgets/GadgetSignals.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/skills/SkillSignals.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

#include <algorithm>
#include <utility>

namespace rooftop {

namespace {

// As the game's own texts have it. What isn't translated is called by its term.
std::string InEnglish(const LocalizationId& term)
{
	return Localization::Current().Translate(term, "English").value_or(std::string(term.View()));
}

// Why he leaves a mission.
constexpr const char* WentAway = "he went away";
constexpr const char* BeginsAnew = "he begins anew";

double Now() { return FrameLoop::Current().Time().UnscaledTime(); }

std::string UnitName(const IUnit& unit) { return InEnglish(unit.Stats().Preset().Name.Term()); }

// What the player does there, unless he simply fights.
const char* KindOf(MissionType type)
{
	// These begin with a space because they follow the title directly; an ordinary fight adds
	// nothing.
	switch (type)
	{
		case MissionType::BossFight: return " (boss fight)";
		case MissionType::Delivery: return " (delivery)";
		case MissionType::ChaseCar: return " (car chase)";
		case MissionType::Tutorial: return " (lesson)";
		case MissionType::ReachPoint: return " (search)";
		case MissionType::Cutscene: return " (talk)";
		case MissionType::DefendObject: return " (defence)";
		default: return "";
	}
}

} // namespace

PlayReporter::PlayReporter(Container& services, std::function<void(const std::string& line)> tell)
	: _services(services), _tell(std::move(tell)), _cash(services)
{
	const IUnitFactory& units = services.Resolve<IUnitFactory>();
	// The list holds enemies that haven't been counted as beaten. References that have become
	// empty are dropped at each spawn, so that it doesn't grow for as long as the game runs.
	_subscriptions.push_back(units.OnSpawnUnit().Subscribe([this](IUnit& unit) {
		std::erase_if(_enemies, [](const Ref<IUnit>& enemy) { return !enemy; });
		if (unit.Team() == UnitType::Enemy)
			_enemies.push_back(unit);
	}));
	// A new hero is only noted here, with his time. TellOfHero makes a line of it once something
	// happens that is worth telling.
	_subscriptions.push_back(units.OnSpawnPlayer().Subscribe([this](IUnit& hero) {
		_hero = UnitName(hero);
		_heroSince = Now();
		_isDown = false;
	}));
	Hear<SubtractUnitHealthSignal>([this](const SubtractUnitHealthSignal& signal) {
		if (signal.Sender)
		{
			// Has to come before the counting: if this blow begins an event mission, BeginMission
			// empties the tally, and the blow itself would be lost.
			BeginEventMission();
			_fight.HitsDealt += signal.Sender->Team() == UnitType::Player;
			_fight.HitsTaken += signal.Unit->Team() == UnitType::Player;
		}
		// Also for harm without a sender: it counts as nobody's hit, but an enemy can still die of
		// it.
		CountBeaten(*signal.Unit);
	});
	Hear<UnitDeathSignal>([this] {
		TellWithTime(_hero + " falls");
		// Stays set until a hero spawns, a mission begins or an enemy is beaten. Missions that are
		// failed or left meanwhile are told as lost.
		_isDown = true;
	});
	HearOfMissions();
	HearOfGains();
}

template<class Signal, class Handler>
void PlayReporter::Hear(Handler handler)
{
	// The handlers hold `this`, so the reporter must stay where it was built; that is why it can't
	// be copied.
	_subscriptions.push_back(_services.Signals().Subscribe<Signal>(std::move(handler)));
}

// Each family tells in its own way that a mission begins and how it ends.
void PlayReporter::HearOfMissions()
{
	Hear<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) { // side missions, too
		if (signal.State == BattleLoopState::Started)
			BeginMission(_services.Resolve<ICurrentMissionInfoProvider>().CurrentMissionInfo());
	});
	// The next handler reads this result, so this signal has to come before it. Nothing resets the
	// flag when a mission begins, and without a new signal the result of an earlier one would be
	// told.
	Hear<StopMissionAnalyticsSignal>(
		[this](const StopMissionAnalyticsSignal& signal) { _isWon = signal.MissionState == MissionState::CompleteWithSuccess; });
	Hear<CampaignMissionCompleteEndSignal>([this](const CampaignMissionCompleteEndSignal& signal) {
		EndMission(MissionFamily::Campaign, _isWon ? "won" : "lost");
		EndStory(signal.CompletedLevel);
	});
	Hear<SideMissionCompletedSignal>([this] { EndMission(MissionFamily::Side, "won"); });
	Hear<SideMissionFailedSignal>([this] { EndMission(MissionFamily::Side, "lost"); });

	// A failed encounter goes through FailMission and so counts as ended, with a word about the
	// cash. A skipped one is merely left and does neither.
	Hear<EncounterStatusChangedSignal>([this](const EncounterStatusChangedSignal& signal) {
		if (signal.Status == EncounterStatus::Accept)
			BeginMission(signal.MissionInfo);
		else if (signal.Status == EncounterStatus::Complete)
			EndMission(MissionFamily::Encounter, "won");
		else if (signal.Status == EncounterStatus::Fail)
			FailMission(MissionFamily::Encounter, "he fights elsewhere");
		else if (signal.Status == EncounterStatus::Skip)
			LeaveMission(MissionFamily::Encounter, "its time is over");
	});
	// Relies on the order of the states: those before Accept are passed over, and those after it
	// are failures, except Complete. The win is told by CampCompletedSignal below.
	Hear<DazuCampAnalyticSignal>([this](const DazuCampAnalyticSignal& signal) {
		if (signal.Status == DazuCampStatus::Accept)
			BeginMission(signal.MissionInfo);
		else if (signal.Status > DazuCampStatus::Accept && signal.Status != DazuCampStatus::Complete)
			FailMission(MissionFamily::DazuCamp, signal.Status == DazuCampStatus::FailByDistance ? WentAway : BeginsAnew);
	});
	Hear<CampCompletedSignal>([this] { EndMission(MissionFamily::DazuCamp, "won"); });
	// Here the signal itself also brings the win, so Complete has to be asked for before the
	// comparison that takes all later states for failures.
	Hear<PortalMissionAnalyticSignal>([this](const PortalMissionAnalyticSignal& signal) {
		if (signal.Status == PortalMissionStatus::Accept)
			BeginMission(signal.MissionInfo);
		else if (signal.Status == PortalMissionStatus::Complete)
			EndMission(MissionFamily::Portal, "won");
		else if (signal.Status > PortalMissionStatus::Accept)
			FailMission(MissionFamily::Portal, signal.Status == PortalMissionStatus::FailByDistance ? WentAway : BeginsAnew);
	});
	// The handler takes nothing from the signal, so it asks the provider which mission is on.
	Hear<ArenaMissionStartedSignal>(
		[this] { BeginMission(_services.Resolve<IArenaMissionInfoProvider>().CurrentMissionInfo()); });
	Hear<ArenaMissionCompletedSignal>([this] { EndMission(MissionFamily::Arena, "won"); });
	Hear<ArenaMissionFailSignal>([this] { FailMission(MissionFamily::Arena, WentAway); });

	Hear<EventMissionLevelCompletedSignal>([this](const EventMissionLevelCompletedSignal& signal) {
		EndMission(MissionFamily::Event, signal.IsCompleteWithSuccess ? "won" : "lost");
	});
	Hear<EventMissionLevelFailedSignal>([this](const EventMissionLevelFailedSignal& signal) {
		FailMission(MissionFamily::Event, signal.Reason == EventMissionFailReason::TimeLeft ? "its time is over" : BeginsAnew);
	});

	// These three concern whatever is still being played, of any family. Missions that have
	// already ended are off the list and aren't told twice.
	Hear<RevivePlayerFailSignal>([this] { LeaveMissions(BeginsAnew); });
	Hear<MissionRestartSignal>([this] { LeaveMissions(BeginsAnew); });
	Hear<SceneLoadStartedSignal>([this] { LeaveMissions(WentAway); });
}

void PlayReporter::HearOfGains()
{
	const auto tellOf = [this](const std::string& gain) {
		if (!_hero.empty()) // with whom a game begins is no news
			TellWithTime("New " + gain);
	};
	// Builds the term from a kind and an id: "Skill" and an id that reads Dash would give
	// "Skill/Dash". If that has no translation, the term itself is told.
	const auto named = [](const char* kind, const auto& id) { return InEnglish(LocalizationId(Format("{0}/{1}", kind, id))); };
	// Captured by copy, since these handlers outlive the method and its two local helpers.
	Hear<CharacterObtainedSignal>([=](const auto& signal) { tellOf("hero: " + named("Hero", signal.CharacterId)); });
	Hear<CharacterSkillObtainedSignal>([=](const auto& signal) { tellOf("skill: " + named("Skill", signal.SkillId)); });
	Hear<CharacterSkinObtainedSignal>([=](const auto& signal) { tellOf("suit for " + named("Hero", signal.CharacterId)); });
	Hear<GadgetObtainedSignal>([=](const auto& signal) { tellOf("gadget: " + named("Gadget", signal.GadgetId)); });
	Hear<GadgetSkillObtainedSignal>([=](const auto& signal) { tellOf("for a gadget: " + named("Skill", signal.SkillId)); });
}

void PlayReporter::BeginMission(const std::shared_ptr<const IMissionInfo>& mission)
{
	// The providers are asked without a check, so a missing mission ends here.
	if (!mission)
		return;
	const MissionFamily family = mission->Family();
	// Keeps the list at one mission of each family. It must happen before the tally is emptied
	// below, because the line about the old mission still takes its blows from it.
	LeaveMission(family, "another one begins");
	if (family == MissionFamily::Campaign)
		LeaveMission(MissionFamily::Side, "his phone rang");
	// The name is settled now and kept: for the campaign it contains the current level, which may
	// have moved on by the time the mission ends.
	_missions.push_back({family, NameOf(family)});
	_fight = {};
	// The line below names the hero already, so he needs no line of his own for taking over.
	_toldHero = _hero;
	_isDown = false;
	// Reads like: Mission 3 "Title" (boss fight): hero. It bears no time, unlike the lines that
	// follow it.
	_tell(Format("{0}{1}{2}: {3}", _missions.back().Name, TitleOf(*mission), KindOf(mission->Type()), Hero()));
}

// Event missions stand in the city from the first moment, whether the player goes there or not: the first blow there counts.
void PlayReporter::BeginEventMission()
{
	constexpr float Near = 30; // others wait elsewhere in the town
	const IUnit* hero = _services.Resolve<IPlayerProvider>().Player();
	const std::shared_ptr<const IMissionInfo> closest = _services.Resolve<IClosestMissionInfoProvider>().Get();
	// This runs at each blow that has a sender, so a listed event mission has to stop it.
	// Otherwise the next blow would make BeginMission leave the mission and begin it again.
	if (!hero || !closest || closest->Family() != MissionFamily::Event
		|| std::ranges::count(_missions, MissionFamily::Event, &Played::Family) > 0)
		return;
	// The closest mission can still be far off, so a blow counts only if the hero is less than 30
	// from its start.
	const Vector3 place = _services.Resolve<ISpawnPointsProvider>().Get(closest->MissionStartPoint()).Position();
	if (Distance(place, hero->Body().Position()) < Near)
		BeginMission(closest);
}

// "Mission 3", "Portal"
std::string PlayReporter::NameOf(MissionFamily family) const
{
	switch (family)
	{
		case MissionFamily::Encounter: return "Street fight";
		case MissionFamily::Side: return "Side mission";
		case MissionFamily::DazuCamp: return "Camp of the syndicate";
		case MissionFamily::Portal: return "Portal";
		case MissionFamily::Arena: return "Arena fight";
		case MissionFamily::Event: return "Event fight";
		// A family that isn't named above is told as a mission of the campaign, with its current
		// level.
		default: return Format("Mission {0}", _services.ResolveOwned<ICampaignLevelProvider>()->CurrentLevel());
	}
}

// As the journal shows it. Fights that simply happen have none.
std::string PlayReporter::TitleOf(const IMissionInfo& mission) const
{
	// The cast gives null both for a mission without a narrative and for one of another kind, and
	// then the title is empty.
	const auto* narrative = dynamic_cast<const MessageMissionNarrativeConfig*>(mission.StartMissionNarrative());
	const auto& messages = _services.Resolve<const MissionMessageConfigurations>();
	return narrative ? Format(" \"{0}\"", InEnglish(messages.GetMessage(narrative->MissionNameId).Message)) : "";
}

std::string PlayReporter::Hero() const
{
	const IUnit* hero = _services.Resolve<IPlayerProvider>().Player();
	// Without a hero on the scene the service isn't asked, and the last known name is told as it
	// is.
	const bool isLent = hero
		&& _services.ResolveOwned<ICharacterService>()->IsTemporaryCharacter(CharacterId(hero->Stats().Preset().Id.View()));
	return isLent ? _hero + ", who is lent for it" : _hero;
}

void PlayReporter::CountBeaten(const IUnit& unit)
{
	// The order matters: only a dead unit is taken off the list, so the living stay on it. Taking
	// it off also makes sure that further harm to the same body doesn't count it twice.
	if (!IsDead(unit) || std::erase_if(_enemies, [&](const Ref<IUnit>& enemy) { return enemy.Get() == &unit; }) == 0)
		return;
	// Whoever beats an enemy is on his feet again, so a mission left after this isn't lost because
	// of the earlier fall.
	_isDown = false;
	// A victory is reason enough to tell of a new hero, even if no other line is due.
	TellOfHero();
	++_fight.Beaten[UnitName(unit)];
}

// Nothing if none of the family is being played.
std::string PlayReporter::TakeName(MissionFamily family)
{
	const auto played = std::ranges::find(_missions, family, &Played::Family);
	if (played == _missions.end())
		return "";
	// Moved out before the erase, which destroys the entry that held it.
	const std::string name = std::move(played->Name);
	_missions.erase(played);
	return name;
}

void PlayReporter::EndMission(MissionFamily family, const std::string& how)
{
	const std::string name = TakeName(family);
	// An empty name means that no such mission was listed. Returning here also leaves the tally
	// alone for the others.
	if (name.empty())
		return;
	// For example: Portal is won: Thug x3 beaten, 14 hits dealt, 5 taken. What the cash report
	// says comes after that.
	TellWithTime(Format("{0} is {1}{2}. {3}", name, how, TakeFight(), _cash.Tell()));
	// Counts missions that were won, lost or failed, but not those that LeaveMission takes off the
	// list.
	++_endedMissions;
}

// Nobody loses them but by falling.
std::string PlayReporter::LostOrLeft(const char* why) const { return _isDown ? "lost" : Format("left, since {0}", why); }

void PlayReporter::FailMission(MissionFamily family, const char* why) { EndMission(family, LostOrLeft(why)); }

// Whatever comes next, it isn't this one.
void PlayReporter::LeaveMission(MissionFamily family, const char* why)
{
	// Differs from EndMission in that it neither tells of the cash nor raises the count of ended
	// missions.
	const std::string name = TakeName(family);
	if (!name.empty())
		TellWithTime(Format("{0} is {1}{2}", name, LostOrLeft(why), TakeFight()));
}

void PlayReporter::LeaveMissions(const char* why)
{
	// Each round takes one entry off, so the loop ends. It goes from the latest mission to the
	// earliest, and since the first line empties the shared tally, the blows are told with the
	// latest one.
	while (!_missions.empty())
		LeaveMission(_missions.back().Family, why);
}

void PlayReporter::EndStory(int level)
{
	int missions = 0;
	for (const CampaignMissionChain* chain : _services.Resolve<ICampaignMissionDatabase>().GetAllChains())
		missions += chain->MissionCount();
	// With chains of 10 and 5 missions this is told at level 15. Being an exact match, it stays
	// silent at the higher levels of the repeats.
	if (level == missions)
		_tell("The story ends here. From now on its later missions come again and again.");
}

void PlayReporter::EndDay()
{
	// Comes first, so that open missions are told before the line that closes the day.
	LeaveMissions("the day is over");
	TellWithTime("The day is over. " + _cash.Tell());
}

std::string PlayReporter::Situation() const
{
	const IUnit* hero = _services.Resolve<IPlayerProvider>().Player();
	// The parts that follow each begin with a comma, so they can be added in any number; the full
	// stop comes only before the screen's name.
	std::string text = hero ? Format("{0} stands at {1}", _hero, hero->Body().Position()) : "There is no hero";
	for (const Ref<IUnit>& enemy : _services.Resolve<IActiveEnemyProvider>().AliveEnemies())
		text += Format(", a {0} at {1}", UnitName(*enemy), enemy->Body().Position());
	for (const BeaconPlace& beacon : _services.Resolve<IBeaconService>().Places())
		text += Format(", a beacon at {0}", beacon.Position);
	if (const Ref<ICar> car = _services.Resolve<IMissionCarsRepository>().HidingFromChaseCar())
		text += Format(", a car gets away at {0}", car->Body().Position());
	text += ". On the screen: " + std::string(_services.Resolve<IViewNavigationTrackingService>().CurrentViewName());
	// Names what can be pressed right now, by the same names that PhoneHands::FindButton looks
	// for.
	for (const PointerEvents* button : EventSystem::Current().FindPressable())
		text += " " + button->Object().Name();
	return text;
}

// ": Gunman, Thug x3 beaten, 14 hits dealt, 5 taken"
std::string PlayReporter::TakeFight()
{
	// Taking the tally empties it, so the same blows are never told with two missions.
	const Fight fight = std::exchange(_fight, {});
	std::string beaten;
	// The map sorts by name. A count of 1 uses the shorter pattern, so one Gunman stays "Gunman"
	// while three Thugs become "Thug x3".
	for (const auto& [name, count] : fight.Beaten)
		beaten += Format(count > 1 ? "{0}{1} x{2}" : "{0}{1}", beaten.empty() ? "" : ", ", name, count);
	if (!beaten.empty())
		beaten += " beaten, ";
	// Without a single counted hit nothing is told, even if enemies died of harm that had no
	// sender.
	const bool isFight = fight.HitsDealt + fight.HitsTaken > 0;
	return isFight ? Format(": {0}{1} hits dealt, {2} taken", beaten, fight.HitsDealt, fight.HitsTaken) : "";
}

// Nobody counts those whom he passes on the way to another.
void PlayReporter::TellOfHero()
{
	// The very first hero is only remembered, since there was nobody to take over from. If he
	// changes and changes back between two calls, the names are equal and no line appears.
	const std::string last = std::exchange(_toldHero, _hero);
	// Told with the time at which he came, which can be well before the line that follows it.
	if (!last.empty() && last != _hero)
		TellAt(_heroSince, _hero + " takes over");
}

void PlayReporter::TellWithTime(const std::string& what)
{
	// Goes first, so that the change of hero stands above what the new one did. TellOfHero uses
	// TellAt and not this method, or the two would call each other.
	TellOfHero();
	TellAt(Now(), what);
}

void PlayReporter::TellAt(double seconds, const std::string& what)
{
	const Duration time = Duration::FromSeconds(seconds);
	// 125 seconds read 02:05. The minutes run on past the hour, so 3725 seconds read 62:05.
	_tell(Format("  {0:00}:{1:00}  {2}", static_cast<int>(time.TotalMinutes()), time.Seconds(), what));
}

} // namespace rooftop
