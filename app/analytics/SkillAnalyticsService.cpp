/*
 * Counts uses of skills, movements and custom events per hero, under the numbers that
 * SkillAnalyticsSetConfig gives them. Signals lead to CountSkill, CountMovement or CountEvent,
 * which look up the number and raise the count in _uses; what has no number is only logged. A
 * campaign that starts empties _uses, so the counts stay readable after a mission until the next
 * one begins. GenerateAnalyticsDictionary adds zeros for what went unused and turns the whole into
 * EventData.
 */
#include "app/analytics/SkillAnalyticsService.h"

#include "base/events/SignalBus.h"
#include "game/analytics/CustomAnalyticsSkillSignal.h"
#include "game/analytics/EventData.h"
#include "game/analytics/SkillAnalyticsSetConfig.h"
#include "game/core/TryTo.h"
#include "game/movement/IMovementState.h"
#include "game/signals/CampaignSignals.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSignals.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "studio/DevLogs.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

// _tracked and _decoders are kept as references, so the configs have to outlive this service.
SkillAnalyticsService::SkillAnalyticsService(SignalBus& signals, const IConfigProviderService& configs,
	const IPlayerProvider& players, const ICharacterProvider& heroes, const ISkillProvider& skills,
	const IUnitsDatabase& units)
	: _signals(signals), _tracked(configs.Need<SkillAnalyticsSetConfig>()),
	  _decoders(configs.Need<UnitsSkillsDictionary>()), _players(players), _heroes(heroes), _skills(skills), _units(units)
{
}

// The game's bus tells of the player's unit alone.
void SkillAnalyticsService::Initialize()
{
	_listeners.push_back(_signals.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
		if (signal.State == BattleLoopState::Started)
			_uses.Clear();
	}));
	_listeners.push_back(_signals.Subscribe<SkillStartSignal>([this](const SkillStartSignal& signal) {
		if (signal.Skill)
			CountSkill(*signal.Skill);
	}));
	// Player() dereferences the player without a check, so the callbacks for movements and custom
	// events make sure of one first. CountSkill does without, since it takes the hero from the
	// skill's owner.
	_listeners.push_back(_signals.Subscribe<MovementStateStartedSignal>([this](const MovementStateStartedSignal& signal) {
		if (signal.MovementState && _players.Player())
			CountMovement(*signal.MovementState);
	}));
	_listeners.push_back(_signals.Subscribe<CustomAnalyticsSkillSignal>([this](const CustomAnalyticsSkillSignal& signal) {
		if (_players.Player())
			CountEvent(signal.CustomAnalyticsSkillEventType);
	}));
}

// Needs a current player. The id of the unit's preset doubles as the hero's id, as it does in
// CountSkill and AddUnused.
CharacterId SkillAnalyticsService::Player() const
{
	return CharacterId(_players.Player()->Stats().Preset().Id.View());
}

template<class... Values>
void SkillAnalyticsService::Log(std::string_view message, const Values&... values) const
{
	// The text is put together only when the log is on, which spares the formatting on each use.
	if (_isLogEnabled)
		DevLogs::Log("[Skill Analytics] " + Format(message, values...));
}

void SkillAnalyticsService::CountSkill(const IActiveSkill& skill)
{
	const UnitPreset& preset = skill.Owner().Stats().Preset();
	const CharacterId hero(preset.Id.View());
	const std::string_view model = skill.Key();
	const SkillAnalyticsConfig& tracked = _tracked.Get(hero);
	if (tracked.IsExcluded(model))
		return;
	// The skill's own key goes first, and a hit returns at once, so one start of a skill never
	// counts under two numbers.
	if (const std::optional<int> number = tracked.FindSkill(model))
	{
		++_uses[hero][*number];
		return Log("<color=green>'has event'</color> characterId: {0} | skillModelId: {1} | analyticsId : {2}", hero, model,
			*number);
	}
	// The second try: the decoder translates the model's key into the skill it belongs to, and
	// that id is looked up in the same config. A preset may lack a decoder; then a default SkillId
	// is looked up and logged.
	const auto& decoder = _decoders.GetDecoder(preset).Decoder;
	const SkillId bought = decoder ? decoder->FindSkillOf(model) : SkillId();
	if (const std::optional<int> number = tracked.FindSkill(bought.View()))
	{
		++_uses[hero][*number];
		return Log("<color=green>'has event'</color> characterId: {0} | skillId {1} | skillModelId: {2} | analyticsId : {3}",
			hero, bought, model, *number);
	}
	Log("<color=red>'hasn't event'</color> characterId: {0} | skillId : {1} | skillModelId: {2}", hero, bought, model);
}

void SkillAnalyticsService::CountMovement(const IMovementState& state)
{
	const CharacterId hero = Player();
	const std::string_view kind = KindName(state);
	if (const std::optional<int> number = _tracked.Get(hero).FindMovement(kind))
	{
		// Both brackets create what is missing, a hero without uses or a number at 0, so the first
		// use gives 1.
		++_uses[hero][*number];
		Log("<color=green>'has event'</color> characterId: {0} | MovementState : {1} | analyticsId : {2}", hero, kind, *number);
	}
	else
		Log("<color=red>'hasn't event'</color> characterId: {0} | MovementState : {1}", hero, kind);
}

void SkillAnalyticsService::CountEvent(CustomAnalyticsSkillEventType event)
{
	const CharacterId hero = Player();
	if (const std::optional<int> number = _tracked.Get(hero).FindEvent(event))
	{
		++_uses[hero][*number];
		Log("<color=green>'has event'</color> characterId: {0} | custom event type : {1} | analyticsId : {2}", hero,
			NameOf(event), *number);
	}
	else
		Log("<color=red>'hasn't event'</color> characterId: {0} | custom event type : {1}", hero, NameOf(event));
}

// Not const, because the zeros go into _uses itself. A second call without uses in between gives
// the same result. An obtained hero gets an entry even when nothing of his is tracked, and a hero
// who was used is listed whether obtained or not.
EventData SkillAnalyticsService::GenerateAnalyticsDictionary()
{
	for (const auto& hero : _heroes.GetObtained())
		TryTo("list a hero's skills", [&] { AddUnused(hero->Id(), _uses[hero->Id()]); });
	EventData heroes;
	for (const auto& [hero, uses] : _uses)
	{
		EventData counts;
		// Numbers become text keys: two uses under number 3 are written as "3" with the value 2.
		for (const auto& [number, count] : uses)
			counts.Add(std::to_string(number), count);
		heroes.Add(std::string(hero.View()), counts);
	}
	return heroes;
}

// Looks up the same two kinds of key as CountSkill: ids of obtained skills, and keys of the models
// in the unit's preset.
void SkillAnalyticsService::AddUnused(const CharacterId& hero, Uses& uses) const
{
	const SkillAnalyticsConfig& tracked = _tracked.Get(hero);
	const auto add = [&](std::string_view key) {
		if (const std::optional<int> number = tracked.FindSkill(key))
			uses.try_emplace(*number, 0);
	};
	for (const auto& skill : _skills.GetAllObtainedSkills(hero))
		if (skill->IsObtained())
			add(skill->Id().View());
	const std::shared_ptr<const UnitPreset> preset = _units.Get(UnitId(hero.View()));
	for (const auto& model : preset->Skills.PassiveSkills)
		add(model->Key);
	for (const auto& model : preset->Skills.ActiveSkills)
		add(model->Key);
}

} // namespace rooftop
