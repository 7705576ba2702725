/*
 * Gives the hero a button for each skill family that has a picture and keeps it in step with
 * charges, cooldowns and energy. SetPlayer drops the former hero, builds the buttons and then
 * listens for launches, energy changes and skills that are added or removed. A launch finds its
 * button by family and restarts a flow there, which reads the skill once a frame until it has
 * recovered. Presses go the other way, from the button's model to the input manager.
 */
#include "app/windows/battle/SkillButtons.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IInputManager.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/ISkillImprovement.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSignals.h"
#include "studio/config/IConfigProviderService.h"
#include "ui/battle/input/InputPopupViewModel.h"

#include <algorithm>

namespace rooftop {

namespace {

constexpr std::string_view FatalityFamilyName = "Ultimate";

// The first match wins, so a passive skill of the ultimate family still counts as Ultimate, and a
// passive one with charges never reaches the tests below it.
SkillCooldownType GetCooldownType(const IHasChargesSkill& skill)
{
	if (skill.Family() == FatalityFamilyName)
		return SkillCooldownType::Ultimate;
	if (dynamic_cast<const IChargesPassiveSkill*>(&skill))
		return SkillCooldownType::PassiveCooldown;
	if (skill.TreatChargesAsCooldown())
		return SkillCooldownType::Cooldown;
	return skill.ChargeCooldown() == 0 ? SkillCooldownType::None : SkillCooldownType::Charges;
}

// An improvement gets no button of its own, but a mark on the button of its family.
bool IsImprovement(const IActiveSkill& skill) { return dynamic_cast<const ISkillImprovement*>(&skill); }

// False if the button also starts a skill that costs nothing. Skills that no button starts follow another one and don't count.
bool NeedsEnergy(const IUnit& hero, std::string_view family)
{
	// If one skill of the family costs energy and another is free, the result is false. If no
	// skill of the family is pressed by a button, nothing contradicts the condition and the result
	// is true.
	return std::ranges::all_of(hero.CombatManager().ActiveSkills().AllSkills(), [&](const auto& skill) {
		const bool isPressed = skill->Family() == family && skill->IsEnabled() && skill->UseTrigger() != ButtonState::None;
		return !isPressed || skill->HaveToSpendSkillEnergy();
	});
}

// The flows below may outlive their skill, which goes with its hero.

Flow<> ShowCharges(SkillInputViewModel& button, Ref<IHasChargesSkill> skill)
{
	const float maxCharges = static_cast<float>(skill->MaxCharges());
	button.IsActiveCooldown.Set(true);
	// The skill is tested after each wait and before it is read again. Charges are read anew
	// inside the loop, so the frame in which they reach the maximum is still drawn as full.
	for (float charges = skill->GetCurrentCharges(); skill && charges < maxCharges;)
	{
		charges = skill->GetCurrentCharges();
		// One whole charge is enough to use the button while the rest recover: 1.5 of 3 charges
		// give an active button, filled to 0.5.
		button.IsActive.Set(charges >= 1);
		button.SetCharges.Execute(charges / maxCharges, maxCharges);
		co_await NextFrame();
	}
	button.IsActive.Set(true);
	button.IsActiveCooldown.Set(false);
}

// Here the current charges are the progress itself, from 0 to 1, and the button stays inactive
// until they reach 1. ShowCharges, by contrast, frees it while it still recovers.
Flow<> ShowCooldown(SkillInputViewModel& button, Ref<IHasChargesSkill> skill)
{
	button.IsActive.Set(false);
	button.IsActiveCooldown.Set(true);
	for (float progress = skill->GetCurrentCharges(); skill && progress < 1;)
	{
		progress = skill->GetCurrentCharges();
		button.SetCooldown.Execute(progress, skill->ChargeCooldown());
		co_await NextFrame();
	}
	button.IsActive.Set(true);
	button.IsActiveCooldown.Set(false);
}

// Counts the time that has passed up to the cooldown: 2 of 8 gives 0.25. The division relies on
// ShowRecovery, which starts this flow only for a cooldown above zero.
Flow<> ShowPassiveCooldown(SkillInputViewModel& button, Ref<IChargesPassiveSkill> skill)
{
	const float cooldown = skill->ChargeCooldown();
	button.IsActive.Set(false);
	button.IsActiveCooldown.Set(true);
	for (float passed = skill->GetCurrentCooldown(); skill && passed < cooldown;)
	{
		passed = skill->GetCurrentCooldown();
		button.SetCooldown.Execute(passed / cooldown, cooldown);
		co_await NextFrame();
	}
	// The skill may have gone during the last wait. The button is set active again either way.
	if (skill)
		button.SetStartData.Execute(skill->GetCurrentCharges(), skill->GetCurrentCooldown());
	button.IsActive.Set(true);
	button.IsActiveCooldown.Set(false);
}

// The mark is held by a shared pointer, so it stays valid for this flow even if the button is
// given another one.
Flow<> ShowImprovement(std::shared_ptr<SkillImprovementViewModel> mark, Ref<IHasChargesSkill> skill)
{
	mark->IsActive.Set(false);
	while (skill && skill->GetCurrentCharges() < 1)
		co_await NextFrame();
	mark->IsActive.Set(true);
}

} // namespace

// What recovers is shown frame by frame, and only until it has recovered. Each begins anew with the next launch.
struct SkillButtons::Button
{
	// Shared with the popup's list of skills.
	std::shared_ptr<SkillInputViewModel> Model = std::make_shared<SkillInputViewModel>();
	Subscription Press;
	Subscription Release;
	// Both groups of flows are declared after Model and so are destroyed before it, which matters
	// because the recovery flows hold a plain reference to the model.
	Flows Recovery;
	Flows ImprovementRecovery;

	void ShowRecovery(IActiveSkill& skill)
	{
		// Without a cooldown only energy decides, and a free skill in the same family keeps the
		// button active even when there isn't enough.
		if (skill.ChargeCooldown() <= 0)
		{
			if (!Model->IsActiveCooldown.Value()) // another skill of this button recovers
				Model->IsActive.Set(skill.IsEnoughSkillEnergy() || !NeedsEnergy(skill.Owner(), skill.Family()));
			return;
		}
		Model->SetStartData.Execute(skill.GetCurrentCharges(), static_cast<float>(skill.MaxCharges()));
		// The former flow has to end first, or two of them could write to the same button in one
		// frame.
		Recovery.Stop();
		Recovery.Start(skill.TreatChargesAsCooldown() ? ShowCooldown(*Model, skill) : ShowCharges(*Model, skill));
	}

	void ShowRecovery(IChargesPassiveSkill& skill)
	{
		if (skill.ChargeCooldown() <= 0)
			return;
		Model->SetStartData.Execute(skill.GetCurrentCharges(), skill.GetCurrentCharges());
		Recovery.Stop();
		Recovery.Start(ShowPassiveCooldown(*Model, skill));
	}

	void ShowImprovementRecovery(IActiveSkill& improvement)
	{
		// An improvement without a cooldown only ends the former flow and leaves the mark as it
		// is.
		ImprovementRecovery.Stop();
		if (improvement.ChargeCooldown() > 0)
			ImprovementRecovery.Start(ShowImprovement(Model->ImprovementModel.Value(), improvement));
	}
};

SkillButtons::SkillButtons(InputPopupViewModel& popup, IInputManager& input, const IConfigProviderService& configs)
	: _popup(popup), _input(input), _configs(configs) {}

SkillButtons::~SkillButtons() = default;

// May be called again for another hero. If no resources are found for the hero's preset, the hero
// is kept but gets neither buttons nor listeners.
void SkillButtons::SetPlayer(IUnit& player)
{
	ClearPlayer();
	_player = player;
	const auto* dictionary = _configs.Get<UnitsSkillsDictionary>();
	const auto resources = dictionary ? dictionary->GetDecoder(player.Stats().Preset()).ActiveSkillsResources : nullptr;
	if (!resources)
		return;
	AddActiveSkills(*resources);
	AddPassiveSkills(*resources);

	IActiveSkillsManager& skills = player.CombatManager().ActiveSkills();
	auto showOrHide = [this](IActiveSkill& skill) { ShowOrHide(skill.Family()); };
	_listeners.push_back(player.Events().Subscribe<ActiveSkillLaunchedSignal>(
		[this](const ActiveSkillLaunchedSignal& signal) { ShowLaunch(signal); }));
	_listeners.push_back(player.Events().Subscribe<PassiveSkillLaunchResponseSignal>(
		[this](const PassiveSkillLaunchResponseSignal& signal) { ShowPassiveLaunch(signal); }));
	_listeners.push_back(player.State().SkillEnergy().Subscribe([this] { ShowEnergy(); }));
	_listeners.push_back(skills.OnAddSkill().Subscribe(showOrHide));
	_listeners.push_back(skills.OnRemoveSkill().Subscribe(showOrHide));
}

// The view lets go of buttons that are held, and that still has to reach the hero.
void SkillButtons::ClearPlayer()
{
	// The listeners go first, since ShowEnergy and ShowOrHide dereference the player. The buttons
	// go after the popup's Clear, because they own the Release subscriptions that pass a let-go
	// button on to the input manager.
	_listeners.clear();
	_popup.Clear.Execute();
	_popup.Skills.Clear();
	_buttons.clear();
	_player = nullptr;
}

void SkillButtons::AddActiveSkills(const SkillsResources& resources)
{
	const UnitSkillsEnabledStateConfig& switched = _player->Stats().Preset().SkillsEnabledStateConfig;
	const auto skills = _player->CombatManager().ActiveSkills().AllSkills();
	for (const auto& skill : skills)
	{
		const std::string_view family = skill->Family();
		// A family that the preset can switch on or off gets a button even while its skill is
		// disabled. It starts hidden, and ShowOrHide can reveal it later but couldn't create it.
		const bool isSwitched = family == switched.EnableSkillFamily || family == switched.DisableSkillFamily;
		if (IsImprovement(*skill) || !(skill->IsEnabled() || isSwitched))
			continue;
		// Of several skills in one family the first that qualifies makes the button and starts its
		// recovery; for the others Add returns null.
		if (Button* button = Add(resources, *skill, skill->IsEnabled()))
			button->ShowRecovery(*skill);
	}
	// A second pass, because an improvement needs the button of its family to exist, wherever the
	// two stand in the list.
	for (const auto& skill : skills)
		if (IsImprovement(*skill))
			AddImprovement(resources, *skill);
}

void SkillButtons::AddPassiveSkills(const SkillsResources& resources)
{
	// Active skills have been added by now, so a passive one whose family already has a button
	// gets none.
	for (const auto& passive : _player->CombatManager().PassiveSkills().Skills())
		if (auto* skill = dynamic_cast<IChargesPassiveSkill*>(passive.get()); skill && skill->IsEnabled())
			if (Button* button = Add(resources, *skill, true))
				button->ShowRecovery(*skill);
}

// Null for a family without a picture, or with a button already.
SkillButtons::Button* SkillButtons::Add(const SkillsResources& resources, IHasChargesSkill& skill, bool isVisible)
{
	const SkillResource* resource = resources.GetResource(skill.Family());
	if (!resource || Find(skill.Family()))
		return nullptr;
	// Each button is allocated on its own, so the pointer returned here stays valid when the
	// vector grows.
	Button& button = *_buttons.emplace_back(std::make_unique<Button>());
	SkillInputViewModel& model = *button.Model;
	model.CooldownType.Set(GetCooldownType(skill));
	model.SkillFamily.Set(std::string(skill.Family()));
	model.Icon.Set(resource->Icon);
	model.IsVisible.Set(isVisible);
	model.IsActive.Set(skill.IsEnoughSkillEnergy());
	// The family also serves as the name under which the input manager is told of the press and
	// the release.
	button.Press = model.Press.Subscribe([this](const std::string& family) { _input.Press(family); });
	button.Release = model.Release.Subscribe([this](const std::string& family) { _input.Release(family); });
	// Added last, so whoever watches the list sees a model that is already filled in.
	_popup.Skills.Add(button.Model);
	return &button;
}

void SkillButtons::AddImprovement(const SkillsResources& resources, IActiveSkill& improvement)
{
	const SkillResource* resource = resources.GetImprovementResource(improvement.Family());
	Button* button = Find(improvement.Family());
	if (!resource || !button)
		return;
	auto mark = std::make_shared<SkillImprovementViewModel>();
	mark->SkillFamily = improvement.Family();
	mark->Icon = resource->Icon;
	// Has to be set before the recovery starts, which takes the mark from the model.
	button->Model->ImprovementModel.Set(std::move(mark));
	button->ShowImprovementRecovery(improvement);
}

SkillButtons::Button* SkillButtons::Find(std::string_view family) const
{
	// Add refuses a second button for a family, so the first match is the only one.
	for (const std::unique_ptr<Button>& button : _buttons)
		if (button->Model->SkillFamily.Value() == family)
			return button.get();
	return nullptr;
}

void SkillButtons::ShowLaunch(const ActiveSkillLaunchedSignal& signal) const
{
	IActiveSkill& skill = *signal.Skill;
	// An improvement finds the button of its family too. Its recovery then goes to the mark, and
	// is ignored if the button has none.
	Button* button = Find(skill.Family());
	if (!button)
		return;
	if (signal.LaunchStatus == SkillLaunchStatus::Error)
	{
		button->Model->IsActive.Set(false);
		button->Model->IsActiveCooldown.Set(false);
	}
	else if (!IsImprovement(skill))
		button->ShowRecovery(skill);
	else if (button->Model->ImprovementModel.Value())
		button->ShowImprovementRecovery(skill);
}

// A failed launch of a passive skill leaves the button as it was.
void SkillButtons::ShowPassiveLaunch(const PassiveSkillLaunchResponseSignal& signal) const
{
	Button* button = Find(signal.Skill->Family());
	if (button && signal.LaunchStatus != SkillLaunchStatus::Error)
		button->ShowRecovery(*signal.Skill);
}

void SkillButtons::ShowEnergy() const
{
	// The fill is shown for each skill that spends energy. Whether the button is active is left
	// alone if its family also has a free skill, since that one can be used without energy.
	const float progress = _player->State().GetSkillEnergyProgress();
	for (const auto& skill : _player->CombatManager().ActiveSkills().AllSkills())
		if (Button* button = skill->HaveToSpendSkillEnergy() ? Find(skill->Family()) : nullptr)
		{
			button->Model->SetFillProgress.Execute(progress);
			if (NeedsEnergy(*_player, skill->Family()))
				button->Model->IsActive.Set(skill->IsEnoughSkillEnergy());
		}
}

// Some skills come and go with what the hero is doing.
void SkillButtons::ShowOrHide(std::string_view family) const
{
	// The whole family is asked, not just the skill that came or went: if one of two enabled
	// skills is disabled, the button stays visible for the other.
	if (Button* button = Find(family))
		button->Model->IsVisible.Set(std::ranges::any_of(_player->CombatManager().ActiveSkills().AllSkills(),
			[&](const auto& skill) { return skill->Family() == family && skill->IsEnabled(); }));
}

} // namespace rooftop
