/*
 * Keeps the spinner of heroes in step with the squad and turns spins, taps and keys into a change
 * of hero. Initialize starts a flow that waits for the squad, subscribes to it and to the spinner,
 * and fills the entries. A choice runs from the spinner through TrySelect to the squad, whose
 * selection event comes back to ShowSelected and marks one entry. Between the two, _planned
 * remembers which of a hero's several entries was chosen. Enable and Disable control whether
 * switching is allowed and whether keys are heard.
 */
#include "app/windows/battle/HeroSquadViewMediator.h"

#include "base/ids/UnitId.h"
#include "engine/assets/ContentRule.h"
#include "engine/flow/Waits.h"
#include "engine/phone/IHaptics.h"
#include "game/analytics/IHeroSwitchAnalyticsService.h"
#include "game/combat/ICombatManager.h"
#include "game/core/IAssetDatabase.h"
#include "game/flow/IReviveCharacterRequest.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/HealthBarSettings.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/UnitPreset.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "metagame/config/settings/SpinnerSlowMotionConfig.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "studio/config/IConfigProviderService.h"
#include "studio/phone/HapticPlayback.h"
#include "studio/routines/WatchEachFrame.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"

#include <algorithm>

namespace rooftop {

namespace {

constexpr int ScrollLoopMembersCount = 5; // a small squad stands there several times, so that the spinner can loop
constexpr const char* HeroKeys[] = {"Hero1", "Hero2", "Hero3", "Hero4", "Hero5", "Hero6"};

const ContentNames heroButtons("button", nullptr, [](const AssetLibrary&, ContentNames::Set& names) {
	names.insert(std::begin(HeroKeys), std::end(HeroKeys));
});

using State = HeroSquadMemberSpinnerViewModel::HeroSquadMemberState;

void PlayHaptic() { HapticPlayback::Play(HapticPreset::LightImpact); }

void SetState(HeroSquadMemberSpinnerViewModel& entry, bool isSelected)
{
	// The vibration belongs to the marking, so it also comes when a selected entry is built or
	// marked again.
	if (isSelected)
		PlayHaptic();
	entry.State.SetAndTell(isSelected ? State::Selected : State::Active);
}

} // namespace

HeroSquadViewMediator::HeroSquadViewMediator(IHeroesSquadService& squad, const IConfigProviderService& configs,
	const IAssetDatabase& assets, const IUnitsDatabase& units, IWindowModelsFactory& windows,
	const IPlayerProvider& players, const ICharacterProvider& characters, IReviveCharacterRequest& revive,
	IInputManager& input, const IGameSettingsConfiguration& settings, IHeroSwitchAnalyticsService& analytics)
	: _squad(squad), _configs(configs), _assets(assets), _units(units), _players(players), _characters(characters),
	  _revive(revive), _input(input), _settings(settings), _analytics(analytics),
	  _screen(windows.Build<BattleScreenViewModel>(true)), _spinner(_screen->HeroSquadViewModel) {}

void HeroSquadViewMediator::Initialize() { _flows.Start(FollowSquad()); }

Flow<> HeroSquadViewMediator::FollowSquad()
{
	// Members and selection are read only after this wait. Enable may come earlier, which is why
	// ShowSelected checks for it too.
	co_await Until([this] { return _squad.IsInitialized(); });
	_listeners.push_back(_squad.Members().Added.Subscribe([this](int, const Member& member) { AddMember(member); }));
	_listeners.push_back(_squad.Members().Removed.Subscribe([this](int, const Member& member) { RemoveMember(member); }));
	_listeners.push_back(_squad.CharacterSelected().Subscribe([this](const CharacterId& id) { ShowSelected(id); }));
	// The answer isn't kept up to date by itself: it is worked out when the spinner asks, and
	// again in TrySelect.
	_listeners.push_back(_spinner.UpdateCanSelectNewMember.Subscribe(
		[this] { _spinner.CanSelectNewMember.Set(CanSwitch()); }));
	_listeners.push_back(_screen->MakeVisible.Subscribe([this] { _isVisible = true; }));
	_listeners.push_back(_screen->MakeInvisible.Subscribe([this] { _isVisible = false; }));
	_listeners.push_back(_spinner.OnSpinnerDragBegin.Subscribe([this] { SlowDown(); }));
	_listeners.push_back(_spinner.OnSpinnerDragEnd.Subscribe([this] { SpeedUp(); }));
	_listeners.push_back(_spinner.OnUpdateView.Subscribe([] { PlayHaptic(); }));
	// With two to five members each call rebuilds the same full list. With more, each call adds
	// one entry.
	for (const Member& member : _squad.Members())
		AddMember(member);
	ShowSelected();
}

void HeroSquadViewMediator::Enable()
{
	_isEnabled = true;
	_buttons = _input.States().OnSetState.Subscribe(
		[this](std::string_view action, ButtonState state, float) { HandleInputEvent(action, state); });
	ShowSelected();
}

void HeroSquadViewMediator::Disable()
{
	_isEnabled = false;
	_buttons.End();
	// A plan left over would be used up by the ShowSelected of the next Enable and could mark the
	// wrong entry.
	_planned = nullptr;
	// The drag may still be going on, so time is given back here without waiting for its end.
	SpeedUp();
}

void HeroSquadViewMediator::AddMember(const Member& member)
{
	const auto& members = _squad.Members();
	SwitchSpinner();
	// A lone hero has one entry. Two to five are repeated in whole rounds until there are at least
	// five: two members make three rounds and six entries, three make two rounds and six, five
	// make one. From the sixth member on, each just adds his own.
	if (members.Count() > 1 && members.Count() <= ScrollLoopMembersCount)
	{
		// Entries of earlier rounds go first, or the new rounds would be added on top of them.
		for (const Member& each : members)
			RemoveMember(each);
		for (int entries = 0; entries < ScrollLoopMembersCount; entries += members.Count())
			for (const Member& each : members)
				AddEntry(each);
	}
	else
		AddEntry(member);
	ScrollToSelected();
}

void HeroSquadViewMediator::AddEntry(const Member& member)
{
	const CharacterId id = member->CharacterId();
	auto model = std::make_shared<HeroSquadMemberSpinnerViewModel>();
	if (const auto* bars = _configs.Get<HealthBarSettings>())
		model->HealthBarConfiguration.Set(bars->Player);
	model->Icon.Set(_assets.GetSprite(_characters.Get(id)->CharactersListIconId()));
	model->Name.Set(_units.Get(UnitId(id.View()))->Name.Term());
	SetState(*model, member->IsSelected());

	HeroSquadMemberSpinnerViewModel& entry = *model;
	// Holds the model by plain reference, so this subscription has to stay in the same entry as
	// the model.
	Subscription health = member->HealthNormalized().Subscribe([&entry](float health) { entry.Health.Set(health); });
	Subscription select = entry.TrySelect.Subscribe(
		[this](const SpinnerModel& entry, HeroSquadMemberSelectType type) { TrySelect(entry, type); });
	_entries.push_back({member, model, std::move(health), std::move(select)});
	_spinner.SpinnerMembers.Add(std::move(model));
}

void HeroSquadViewMediator::RemoveMember(const Member& member)
{
	// Compares by character and not by model, because one hero may have several entries and all of
	// them have to go, from the spinner as well.
	std::erase_if(_entries, [&](const Entry& entry) {
		const bool isRemoved = entry.Hero->CharacterId() == member->CharacterId();
		if (isRemoved)
			_spinner.SpinnerMembers.Remove(entry.Model);
		return isRemoved;
	});
	SwitchSpinner();
}

void HeroSquadViewMediator::SwitchSpinner() { _spinner.IsSpinnerSelectorOn.Set(_squad.Members().Count() > 1); }

void HeroSquadViewMediator::ShowSelected()
{
	if (_squad.IsInitialized() && _squad.HasSelectedMember())
		ShowSelected(_squad.SelectedMember().CharacterId());
}

// One entry alone is marked: the one that was asked for, or else his first.
void HeroSquadViewMediator::ShowSelected(const CharacterId& characterId)
{
	// Taking the plan also clears it, so it counts for one selection only. In a spinner of A, B,
	// A, B, A, B a tap on the third entry marks the third. Without a plan, selecting A marks the
	// first.
	SpinnerModel selected = std::exchange(_planned, nullptr);
	for (const Entry& entry : _entries)
	{
		if (!selected && entry.Hero->CharacterId() == characterId)
			selected = entry.Model;
		SetState(*entry.Model, entry.Model == selected);
	}
	ScrollToSelected();
}

void HeroSquadViewMediator::ScrollToSelected()
{
	// Both conditions are needed: the squad says which hero is played, the state says which of his
	// entries is the marked one.
	for (const Entry& entry : _entries)
		if (entry.Hero->IsSelected() && entry.Model->State.Value() == State::Selected)
			return _spinner.ScrollTo.Execute(entry.Model);
}

// Films would lose their hero. Whoever hides the screen needs him too, such as the leap onto a chased car.
bool HeroSquadViewMediator::CanSwitch() const
{
	const IUnit* player = _players.Player();
	// A missing player doesn't forbid switching; only a running cinematic does.
	return _isEnabled && _isVisible && !(player && player->State().IsCinematicPlaying());
}

void HeroSquadViewMediator::TrySelect(const SpinnerModel& entry, HeroSquadMemberSelectType selectType)
{
	_spinner.CanSelectNewMember.SetAndTell(CanSwitch());
	// The spinner has already moved to another entry, so a refusal turns it back to the hero being
	// played.
	if (!CanSwitch())
		return ScrollToSelected();
	InterruptSkill();
	const auto found = std::ranges::find(_entries, entry, &Entry::Model);
	if (found == _entries.end())
		return;
	_analytics.RegisterHeroSwitch(selectType);
	// Has to be set before the squad is asked, since ShowSelected runs inside that call and takes
	// the plan.
	_planned = entry;
	TrySelect(found->Hero->CharacterId());
}

void HeroSquadViewMediator::InterruptSkill() const
{
	IUnit* player = _players.Player();
	IActiveSkill* running = player ? player->CombatManager().ActiveSkills().RunningSkill() : nullptr;
	// Only skills of the families that the squad lists are broken off; others go on.
	if (running && std::ranges::count(_squad.AvailableToInterruptFamilies(), running->Family()))
		running->Interrupt();
}

void HeroSquadViewMediator::TrySelect(const CharacterId& characterId)
{
	switch (_squad.TrySelectMember(characterId)) // tells of his selection inside
	{
		case SelectSquadHeroResponse::Success: break;
		// The plan stays for now, because a revival may still lead to the chosen entry.
		case SelectSquadHeroResponse::Dead: TryRevive(characterId); break;
		// No selection event follows here, so the plan is dropped by hand, and the spinner goes
		// back from a second entry of the same hero to the marked one.
		case SelectSquadHeroResponse::AlreadySelected: ScrollToSelected(); [[fallthrough]];
		default: _planned = nullptr;
	}
}

// If the hero who is played lies there himself, another one comes soon, or the player is asked how it goes on.
void HeroSquadViewMediator::TryRevive(const CharacterId& characterId)
{
	if (_squad.SelectedMember().HealthNormalized().Value() <= 0)
	{
		_planned = nullptr;
		return ScrollToSelected();
	}
	// While the request is open the plan is kept. The ads option selects the hero, and the tapped
	// entry gets marked; the first option drops the plan and turns the spinner back.
	_revive.Build(characterId)
		.SetFirstOptionAction([this] {
			_planned = nullptr;
			ScrollToSelected();
		})
		.SetAdsOptionAction([this, characterId](const std::string&) { _squad.TrySelectMember(characterId); })
		.Start(0);
}

// The keys stand for those who aren't being played.
void HeroSquadViewMediator::HandleInputEvent(std::string_view action, ButtonState state)
{
	// The action is a string_view, so this compares the text and not the pointers.
	const auto* key = std::ranges::find(HeroKeys, action);
	if (state != ButtonState::Press || key == std::end(HeroKeys) || !CanSwitch())
		return;
	auto place = key - HeroKeys;
	for (const Member& member : _squad.Members())
		if (!member->IsSelected() && place-- == 0)
			return TrySelect(member->CharacterId());
}

// As long as a finger holds the spinner, but not into a film.
void HeroSquadViewMediator::SlowDown()
{
	const SpinnerSlowMotionConfig& config = _settings.SpinnerSlowMotionConfig();
	_slowMotion.Set(config.SlowMotionTimeScaleValue, config.EnableSlowMotionDuration);
	// A cinematic can begin, or the screen be hidden, while the finger is still down, so the
	// permission is checked in every frame.
	_heldSpinner = EachFrame().Subscribe([this] {
		if (!CanSwitch())
			SpeedUp();
	});
}

void HeroSquadViewMediator::SpeedUp()
{
	// The end of the drag, Disable and the watch itself all lead here. Ending the watch first
	// keeps it from calling again in the next frame.
	_heldSpinner.End();
	_slowMotion.TakeBack(_settings.SpinnerSlowMotionConfig().ResetSlowMotionDuration);
}

} // namespace rooftop
