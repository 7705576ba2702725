/*
 * Shoots a web at an enemy and hands it on to a follow-up skill that the player picks with the
 * button. The launcher is available only if some follow-up is. An air yank takes the place of the
 * shot; otherwise the sequence turns, shoots, asks which kinds of follow-up are open and waits for
 * the button if there is a choice. `_buttonState` carries the player's answer from TryContinue to
 * FindFollowUp, and `_webSpawned` tells the waiting sequence that the animation has reached the
 * shot.
 */
#include "game/skills/webs/WebSkillLauncher.h"

#include "base/random/RandomUtility.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/movement/ButtonState.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/skills/throws/WebThrowSkill.h"
#include "game/skills/webs/WebAirYankSkill.h"
#include "game/skills/webs/WebStrikeSkill.h"
#include "game/skills/webs/WebYankSkill.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(WebSkillLauncherModel, ActiveSkillModel, WebShootTrigger, WebSpawnDuration, WaitForContinueDuration,
	WebImpactSound, WebAirYankSkillModel, WebThrowSkillModels, WebYankSkillModels, WebStrikeSkillModels,
	WebStrikeSkillModelsVariant2)
MAKES(WebSkillLauncherModel, WebSkillLauncher)

std::vector<std::shared_ptr<const ActiveSkillModel>> WebSkillLauncherModel::FollowUps() const
{
	std::vector<std::shared_ptr<const ActiveSkillModel>> all{WebAirYankSkillModel};
	all.insert(all.end(), WebThrowSkillModels.begin(), WebThrowSkillModels.end());
	all.insert(all.end(), WebYankSkillModels.begin(), WebYankSkillModels.end());
	all.insert(all.end(), WebStrikeSkillModels.begin(), WebStrikeSkillModels.end());
	all.insert(all.end(), WebStrikeSkillModelsVariant2.begin(), WebStrikeSkillModelsVariant2.end());
	// Entries left empty, the air yank's among them, are dropped, so callers get no null models.
	std::erase(all, nullptr);
	return all;
}

WebSkillLauncher::WebSkillLauncher(
	IUnit& unit, const WebSkillLauncherModel& model, const IConfigProviderService& configs, IWebSpawner& webs)
	: AbstractWebSkill(unit, model, configs), _model(model), _webs(webs), _buttonState(ButtonState::None)
{
	InitRandomWebStrikeVariant();
}

// --- Who can follow

bool WebSkillLauncher::IsAvailable(std::string_view family, ButtonState button)
{
	if (!CanBegin(family, button) || !TrySearchTargets())
		return false;
	// Asking has a side effect: the target found is set, because the follow-ups are asked about
	// the selected enemy.
	SetTarget(FoundTarget());
	return SelectedEnemy() && IsAnySkillAvailable(button);
}

bool WebSkillLauncher::IsAnySkillAvailable(ButtonState button)
{
	return (_model.WebAirYankSkillModel && GetAvailableSkill(*_model.WebAirYankSkillModel, button))
		|| GetAvailableSkillInLists(
			button, _model.WebStrikeSkillModels, _model.WebThrowSkillModels, _model.WebYankSkillModels);
}

template<class... Lists>
IWebSkill* WebSkillLauncher::GetAvailableSkillInLists(ButtonState button, const Lists&... lists)
{
	// Lists are searched in the order they are passed, and the first available skill wins. Once it
	// is found, the models after it aren't asked.
	IWebSkill* found = nullptr;
	auto search = [&](const auto& list) {
		for (const auto& model : list)
			if (model && !found)
				found = GetAvailableSkill(*model, button);
	};
	(search(lists), ...);
	return found;
}

IWebSkill* WebSkillLauncher::GetAvailableSkill(const ActiveSkillModel& model, ButtonState button)
{
	IActiveSkill& skill = Unit().CombatManager().ActiveSkills().Get(model);
	auto* follower = dynamic_cast<IWebSkill*>(&skill);
	// The follower gets the enemy before it is asked, so that its answer is about him. Null comes
	// back for skills that can't take over a web, and when no enemy is selected.
	if (follower)
		follower->SetTarget(SelectedEnemy());
	return follower && SelectedEnemy() && skill.IsAvailable(skill.Family(), button) ? follower : nullptr;
}

const List<std::shared_ptr<const WebStrikeSkillModel>>& WebSkillLauncher::GetWebStrikeSkills() const
{
	return _webStrikeVariant == 1 ? _model.WebStrikeSkillModelsVariant2 : _model.WebStrikeSkillModels;
}

void WebSkillLauncher::InitRandomWebStrikeVariant()
{
	_webStrikeVariant = RandomUtility::GetRandom(2);
}

// --- The shot

void WebSkillLauncher::OnUse(ButtonState button)
{
	// An answer left from an earlier use would end WaitForButton at once and make TryContinue
	// refuse the new one.
	_buttonState = ButtonState::None;
	_webSpawned = false;
	if (TryAirYank(button))
		SkillComplete();
	else
		AbstractWebSkill::OnUse(button);
}

bool WebSkillLauncher::TryAirYank(ButtonState button)
{
	if (!_model.WebAirYankSkillModel || !SelectedEnemy())
		return false;
	// A yank that is already running counts as done: it isn't started twice, and the launcher
	// completes without a shot.
	if (Unit().CombatManager().ActiveSkills().Get(*_model.WebAirYankSkillModel).Status() == SkillStatus::Running)
		return true;
	IWebSkill* yank = GetAvailableSkill(*_model.WebAirYankSkillModel, button);
	if (yank)
		yank->Use(*SelectedEnemy(), {});
	return yank;
}

Flow<> WebSkillLauncher::SkillSequence()
{
	co_await Play<TurnToTarget>(SelectedEnemy());
	co_await Shoot();
	// Asked only now, since what is available may have changed during the turn and the shot.
	const bool click = GetAvailableSkillInLists(ButtonState::Press, GetWebStrikeSkills());
	const bool hold = GetAvailableSkillInLists(ButtonState::Hold, _model.WebThrowSkillModels, _model.WebYankSkillModels);
	// The player chooses only between two open kinds. If just one is open, its button state is set
	// for him without a wait.
	if (click && hold)
		co_await WaitForButton();
	else if (click || hold)
		_buttonState = click ? ButtonState::Release : ButtonState::Hold;

	// A follow-up is found only while an enemy is selected, so the dereference further down holds.
	IWebSkill* next = FindFollowUp();
	if (!next)
	{
		Unit().Animator().InterruptToIdle();
		co_return;
	}
	// Drawn only after the strike has been found, so that the question above and the pick use the
	// same list. The new variant is for the next shot.
	if (_buttonState == ButtonState::Release)
		InitRandomWebStrikeVariant();
	next->Use(*SelectedEnemy(), std::move(Web)); // started before this skill ends, so that the buttons go to it
}

Flow<> WebSkillLauncher::Shoot()
{
	co_await StartTrigger(_model.WebShootTrigger);
	// Ends as soon as the animator reports the web, or after WebSpawnDuration if it never does.
	for (float time = 0; !_webSpawned && time < _model.WebSpawnDuration; time += FrameTime())
		co_await NextFrame();
}

void WebSkillLauncher::AnimatorEventsListener(std::string_view event)
{
	if (event != AnimatorEventsConfig::WebSpawn)
		return;
	// Set before the chest is looked up, so the wait in Shoot ends even if there is nothing to
	// shoot at.
	_webSpawned = true;
	SceneObject* chest = SelectedEnemy() ? SelectedEnemy()->Skin().GetBone(HumanBone::Chest) : nullptr;
	if (IWebRenderer* line = chest ? Web.Shoot(_webs, Unit(), *chest) : nullptr)
		_impact = line->OnSpawnComplete().Subscribe([this] { GlobalAudioPlayer::PlaySFX(_model.WebImpactSound); });
}

// --- The button

bool WebSkillLauncher::TryContinue(ButtonState button)
{
	// A press is no answer yet. Once a state past Press is stored, later ones are refused, so the
	// first answer stands.
	if (button == ButtonState::Press || _buttonState > ButtonState::Press)
		return false;
	_buttonState = button;
	return true;
}

// If the player does nothing, that counts as holding the button.
Flow<> WebSkillLauncher::WaitForButton()
{
	// A WaitForContinueDuration of 0.2 gives the player 0.4 seconds.
	const float patience = 2 * _model.WaitForContinueDuration;
	for (float time = 0; _buttonState == ButtonState::None && time < patience;
		 time += FrameTime())
		co_await NextFrame();
	// Leaves only states that FindFollowUp knows: a tap becomes Release and so leads to a strike.
	if (_buttonState == ButtonState::None)
		_buttonState = ButtonState::Hold;
	else if (_buttonState == ButtonState::Tap)
		_buttonState = ButtonState::Release;
}

// Hold looks for a throw first and then for a yank, Release for a strike of the current variant.
// Any other state gives null, and the sequence returns the hero to idle.
IWebSkill* WebSkillLauncher::FindFollowUp()
{
	switch (_buttonState)
	{
		case ButtonState::Hold:
			return GetAvailableSkillInLists(ButtonState::None, _model.WebThrowSkillModels, _model.WebYankSkillModels);
		case ButtonState::Release:
			return GetAvailableSkillInLists(ButtonState::None, GetWebStrikeSkills());
		default:
			return nullptr;
	}
}

void WebSkillLauncher::FinalizeSkill()
{
	AbstractWebSkill::FinalizeSkill();
	_buttonState = ButtonState::None;
	_webSpawned = false;
}

} // namespace rooftop
