/*
 * Teaches the player to hold a button and let go of it while the hero plays a long animation.
 * OnEnter prepares the hero and starts Teach, which triggers the animation and runs beside it.
 * Events in the clip reach HearClip, which starts the hold lesson and later the release lesson as
 * flows of their own. The lessons slow down time through SlowDown and SpeedUp, which share a stack
 * of paces. In the end Teach lets the hero jump and completes the phase, while GiveUp breaks the
 * lessons off and OnExit takes back what is still changed.
 */
#include "game/missions/phases/WebIntroTutorialPhase.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/assets/ContentRule.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/analytics/WebSwingTutorialSignal.h"
#include "game/audio/IMusicManager.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/missions/phases/AbstractPhase.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/InputStates.h"
#include "game/signals/CampaignSignals.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitChanges.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitMotion.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "studio/scene/GameObjectsUtility.h"
#include "studio/time/SlowMotion.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/effects/AnimationExtensions.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/FadePopupViewModel.h"
#include "ui/tutorials/ITutorialTargetObjectRegistry.h"

#include <algorithm>

namespace rooftop {

namespace {

// What the phase changes is remembered where it can be undone: the hero's state in _changes, the
// pace of time in _slowMotion, the buttons in _hasTakenButtons. So OnExit can run the same
// clean-up that Teach may already have done.
class WebIntroTutorialPhase final : public AbstractPhase
{
public:
	// WebIntro is dereferenced right here, so the config has to have one before the phase is
	// created.
	WebIntroTutorialPhase(const WebIntroTutorialPhaseConfig& config, const IPlayerProvider& players, IInputManager& input,
		IWindowProvider& windows, const ITutorialTargetObjectRegistry& objects, ICameraManager& cameras, SignalBus& signals,
		IMusicManager& music, const IGameSettingsConfiguration& settings)
		: AbstractPhase(config), _config(*config.WebIntro), _players(players), _input(input), _windows(windows),
		  _objects(objects), _cameras(cameras), _signals(signals), _music(music), _settings(settings) {}

	float ImpactToProgress() const override { return 0; }

private:
	bool TrackDetails() const override { return false; }

	void OnEnter() override
	{
		_buttons = _windows.GetPopup<InputPopupViewModel>(true);
		IUnit* player = _players.Player();
		// Leaves before anything is changed or subscribed. _hero stays empty, and OnExit tests for
		// that.
		if (!player || !CanLearn(*player))
			return CompletePhase(true);
		_hero = *player;
		// Subscribed before Teach triggers the animation, so that no event of the clip is missed.
		_clip = player->Animator().AnimationEvent().Subscribe([this](std::string_view event) { HearClip(event); });
		_changes.DisableSkillInput(*player);
		_changes.UseLayer(*player, LayerName::OutOfStage);
		_changes.Apply(*player, UnitAttribute::CinematicPlaying);
		_changes.DisableRootMotion(*player); // or else he would fall as soon as he is in the air
		WhileEntered(_signals.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
			if (signal.State == BattleLoopState::Ended)
				GiveUp();
		}));
		WhileEntered(_windows.GetPopup<FadePopupViewModel>(true)->Show.Subscribe([this] { GiveUp(); }));
		_teaching = Run(Teach());
	}

	// Some heroes have no webs.
	bool CanLearn(const IUnit& hero) const
	{
		// ButtonAction serves twice: here as the family of a skill, and in IsHeld as the name of
		// an input action. Both have to match.
		return std::ranges::any_of(hero.CombatManager().ActiveSkills().AllSkills(),
			[this](const auto& skill) { return skill->Family() == _config.ButtonAction; });
	}

	// Time goes on first, since whatever leads away from here runs in the game's time.
	void GiveUp()
	{
		// The subscription ends first, so that no further event of the clip can start a lesson
		// again.
		_clip.End();
		_teaching.Stop();
		StopLessons();
	}

	void StopLessons()
	{
		// Lessons stop before time is set free, since a running hold lesson would slow it down
		// again.
		_holdLesson.Stop();
		_releaseLesson.Stop();
		LetTimeGoOn();
	}

	void LetTimeGoOn()
	{
		// Paces left on the stack would come back with the next change of time.
		_paces.clear();
		_slowMotion.TakeBack();
	}

	Flow<> Teach()
	{
		Tell(TutorialState::Start);
		ResetCamera();
		// The animation carries the hero along, and FlyOn brings his body after him.
		_hero->Animator().SetApplyRootMotion(true);
		const float length = _hero->Animator().SetTrigger(_config.TutorialAnimation);
		_cameras.CompleteCurrentBlend();
		// Lasts as long as the clip, but ends early when _hero becomes empty, so he is tested
		// again below.
		for (float time = 0; time <= length && _hero; time += FrameTime())
		{
			ResetSkinLookDirection(*_hero);
			co_await NextFrame();
		}
		if (!_hero) // another one has taken over, who needn't learn it
			StopLessons();
		// The clip may be over while the player still holds the button. The jump then waits until
		// he has let go and the release lesson has ended.
		co_await Until([this] { return !_releaseLesson.IsPending(); });
		FlyOn();
		// The release lesson has already gone back one pace, and this goes back the other. With
		// 0.6 and 0.001 on the stack, time rises to 0.6 there and to 1 here.
		co_await SpeedUp(Cancel::Never);
		GiveButtonsBack();
		CompletePhase(true);
		Tell(TutorialState::Complete);
	}

	// The hero jumps from where the animation has brought him.
	void FlyOn()
	{
		if (_hero)
			_hero->Body().MoveToAnimator();
		// Comes before the test, so that the changes are taken back even if there is no hero or no
		// jump to go on with.
		EndScene();
		if (!_hero || !_config.JumpSkill)
			return;
		ICombatManager& combat = _hero->CombatManager();
		// The jump is added to his active skills just for this. No button has started it, hence
		// ButtonState::None.
		combat.SkillTaskManager().StartSkill(combat.ActiveSkills().Add(_config.JumpSkill), ButtonState::None, {});
	}

	// Phases before the lesson set `CinematicPlaying`, and leave it to the lesson to take it away.
	void EndScene()
	{
		_changes.TakeBack();
		// Asks for the present player, not for _hero, who may be empty because the lesson never
		// began or another hero has taken over.
		if (IUnit* player = _players.Player())
			player->State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
	}

	void HearClip(std::string_view event)
	{
		if (event == _config.StartHoldTutorialEvent)
			_holdLesson = Run(TeachToHold());
		else if (event == _config.StartReleaseTutorialEvent)
		{
			Tell(TutorialState::CompleteHold);
			// Both lessons set the pace and the tips, so the first has to stop before the second
			// starts.
			_holdLesson.Stop();
			_releaseLesson = Run(TeachToRelease());
		}
		else if (event == "EnableCamera")
			_cameras.CompleteCurrentBlend();
		else if (event == "DisableCamera")
			ResetCamera();
	}

	// Behind him, but as high as it was: the last picture may have been taken from far below him.
	void ResetCamera()
	{
		IThirdPersonCamera* camera = _cameras.PlayerCamera();
		if (!camera)
			return;
		// Read before the reset. Below, x is read again after it, so only that angle is the new
		// one.
		const float height = camera->AxisRotations().y;
		_cameras.ResetCameraPosition(*camera);
		camera->SetAxisRotations({camera->AxisRotations().x, height});
	}

	// --- The lessons

	// Time nearly stops whenever the player doesn't hold the button.
	Flow<> TeachToHold()
	{
		constexpr float SlowedTimeScale = 0.6f;
		TakeButtons();
		MoveButtons();
		ShowHoldTips();
		Tell(TutorialState::ShowHold);
		co_await SlowDown(SlowedTimeScale, Cancel::WhenHeld);
		// SlowDown has just set _isFreezing, which would keep the loop from freezing time for a
		// player who never pressed the button.
		_isFreezing = _isUnfreezing = false;
		// Has no end of its own: it runs until the clip's release event or StopLessons stops it.
		for (;; co_await NextFrame())
		{
			ShowHoldTips();
			if (!IsHeld() && !_isFreezing)
				co_await SlowDown(FreezeTimeScale(), Cancel::WhenHeld);
			// The button may have changed while time was slowing down, so tips and state are
			// looked at afresh.
			ShowHoldTips();
			// The flags let each change begin once per press or release. Without the button the
			// paces are 0.6 and 0.001. Holding it drops 0.001, so 0.6 holds, and letting go adds
			// 0.001 again.
			if (IsHeld() && !_isUnfreezing && _slowMotion.TimeScale() < 1)
				co_await SpeedUp(Cancel::WhenReleased);
		}
	}

	Flow<> TeachToRelease()
	{
		Tell(TutorialState::ShowRelease);
		Show({_config.HoldPanelName, _config.HighlightName, _config.ButtonAnimationTargetName}, false);
		// Whoever has let go already has nothing to learn here: he sees no release panel, and the
		// music stays as it is.
		const bool wasHeld = IsHeld();
		if (wasHeld)
		{
			co_await SlowDown(FreezeTimeScale(), Cancel::WhenReleased);
			// He may have let go while time was slowing down, and then the panel isn't shown.
			Show({_config.ReleasePanelName, _config.HighlightName}, IsHeld());
			StopButtons();
			co_await Until([this] { return !IsHeld(); });
		}
		Tell(TutorialState::CompleteRelease);
		Show({_config.ReleasePanelName, _config.HighlightName}, false);
		co_await SpeedUp(Cancel::Never);
		if (wasHeld)
			_afterwards.Start(ChangeMusicLater());
	}

	// The music changes even if the phase is over by then, but not if its mission is.
	Flow<> ChangeMusicLater()
	{
		co_await Seconds(3);
		_theme.Set(PlayedTheme(), _music, _config.MusicThemeOnComplete);
	}

	bool IsHeld() const { return _input.States().GetActionState(_config.ButtonAction).State() == ButtonState::Hold; }

	float FreezeTimeScale() const
	{
		// Game time that shall fill the duration from the settings: with a duration of 5, the pace
		// is 0.55 / 5 = 0.11, so 0.55 seconds of the game take 5 real ones. The duration must be
		// above 0. If both flags are set, the first one counts.
		constexpr float Share = 0.55f;
		if (_config.ApplyFirstBlockingTutorialDuration)
			return Share / _settings.FirstBlockingTutorialDuration();
		if (_config.ApplySecondBlockingTutorialDuration)
			return Share / _settings.SecondBlockingTutorialDuration();
		return 0.001f;
	}

	enum class Cancel
	{
		Never,
		WhenHeld,
		WhenReleased,
	};

	Flow<> SlowDown(float pace, Cancel cancel)
	{
		// Not a coroutine itself, so flags and stack change with the call, before the returned
		// flow is awaited.
		_isFreezing = true;
		_isUnfreezing = false;
		_paces.push_back(pace);
		return ChangeTime(_config.TimeFreezeDuration, cancel);
	}

	// Back to the pace before.
	Flow<> SpeedUp(Cancel cancel)
	{
		_isFreezing = false;
		_isUnfreezing = true;
		if (!_paces.empty())
			_paces.pop_back();
		return ChangeTime(_config.TimeUnfreezeDuration, cancel);
	}

	Flow<> ChangeTime(float seconds, Cancel cancel)
	{
		std::function<bool()> condition;
		// WhenHeld is met while the button is held. WhenReleased compares with false, so it is met
		// while the button isn't held. Never leaves the condition empty.
		if (cancel != Cancel::Never)
			condition = [this, cancel] { return IsHeld() == (cancel == Cancel::WhenHeld); };
		// The last pace on the stack holds, and an empty stack means full speed.
		_slowMotion.Set(_paces.empty() ? 1 : _paces.back(), seconds, condition);
		co_await Until([this] { return !_slowMotion.IsChanging(); });
	}

	// --- What the player sees of the lessons

	void TakeButtons()
	{
		_hasTakenButtons = true;
		_buttons->TryShow.Execute();
		_buttons->MakeVisible.Execute();
		if (_config.HideInputButtons)
			_buttons->HideAllButtons.Execute();
		else
			_buttons->SetAllButtonsDisabled.Execute();
		// Comes after all buttons were hidden or disabled, or else these exceptions would be lost
		// again.
		if (!_config.EnabledSkills.IsEmpty())
			_buttons->SetButtonsEnabled.Execute({_config.EnabledSkills.begin(), _config.EnabledSkills.end()});
	}

	void GiveButtonsBack()
	{
		// Teach and OnExit both call this. The flag makes the second call do nothing, as it does
		// when no lesson ever took the buttons.
		if (!std::exchange(_hasTakenButtons, false))
			return;
		// Has to take the same branch as TakeButtons, so that hidden buttons are shown and
		// disabled ones enabled.
		if (_config.HideInputButtons)
			_buttons->ShowAllButtons.Execute();
		else
			_buttons->SetAllButtonsEnabled.Execute();
		_buttons->RefreshButtonsVisibility.Execute();
	}

	void ShowHoldTips()
	{
		Show({_config.HoldPanelName, _config.HighlightName, _config.ButtonAnimationTargetName}, !IsHeld());
	}

	void Show(std::initializer_list<std::string_view> tags, bool isShown) const
	{
		for (std::string_view tag : tags)
			GameObjectsUtility::SetActive(_objects.FindGameObjects(tag), isShown);
	}

	// Played unscaled, since the button has to keep moving while the game's time nearly stands
	// still.
	void MoveButtons()
	{
		for (const Ref<SceneObject>& button : _objects.FindGameObjects(_config.ButtonName))
			if (auto* animation = button ? button->Find<AnimationPlayer>() : nullptr)
				_buttonAnimation = Run(AnimationExtensions::PlayUnscaled(*animation, _config.AnimationClipName));
	}

	void StopButtons()
	{
		// Stopped before the rewind, or else the running flow could move the button away from its
		// start again.
		_buttonAnimation.Stop();
		for (const Ref<SceneObject>& button : _objects.FindGameObjects(_config.ButtonName))
			if (auto* animation = button ? button->Find<AnimationPlayer>() : nullptr)
				AnimationExtensions::StopAtStart(*animation);
	}

	void Tell(TutorialState state) { _signals.Tell(WebSwingTutorialSignal{state}); }

	// The phase may also end in the middle of a lesson.
	void OnExit() override
	{
		_clip.End();
		StopButtons();
		Show({_config.HoldPanelName, _config.ReleasePanelName, _config.HighlightName, _config.ButtonAnimationTargetName}, false);
		GiveButtonsBack();
		LetTimeGoOn();
		EndScene();
		ResetCamera();
		if (_hero)
			_hero->Animator().WebHide();
		// The phase counts as a success however it ended, even if the lesson was broken off.
		SetState(MissionState::CompleteWithSuccess);
	}

	void OnClear() override
	{
		// The flow stops first, or it could still set the theme after it was taken back.
		_afterwards.Stop();
		_theme.TakeBack();
	}

	const WebIntroTutorialConfig& _config;
	const IPlayerProvider& _players;
	IInputManager& _input;
	IWindowProvider& _windows;
	const ITutorialTargetObjectRegistry& _objects;
	ICameraManager& _cameras;
	SignalBus& _signals;
	IMusicManager& _music;
	const IGameSettingsConfiguration& _settings;
	std::shared_ptr<InputPopupViewModel> _buttons;
	Ref<IUnit> _hero;
	UnitChanges _changes;
	Subscription _clip;
	Task<> _teaching;
	Task<> _holdLesson;
	Task<> _releaseLesson;
	Task<> _buttonAnimation;
	// These two tell which way time was last sent. Both are false only until the first change and
	// after TeachToHold resets them.
	bool _isFreezing = false;
	bool _isUnfreezing = false;
	bool _hasTakenButtons = false;
	std::vector<float> _paces; // of time, one slower than the other; the last one holds
	SlowMotion _slowMotion;
	TemporaryChanges _theme;
	Flows _afterwards{*this};
};

} // namespace

DESCRIBE(WebIntroTutorialConfig, TutorialAnimation, TimeFreezeDuration, TimeUnfreezeDuration, StartHoldTutorialEvent,
	StartReleaseTutorialEvent, ButtonAction, HoldPanelName, ReleasePanelName, HighlightName, ButtonAnimationTargetName,
	ButtonName, AnimationClipName, HideInputButtons, ApplyFirstBlockingTutorialDuration, ApplySecondBlockingTutorialDuration,
	EnabledSkills, JumpSkill, MusicThemeOnComplete)
DESCRIBE_DERIVED(WebIntroTutorialPhaseConfig, IPhaseConfig, WebIntro)

std::shared_ptr<IPhase> WebIntroTutorialPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<WebIntroTutorialPhase>(*this);
}

void AddWebIntro(const Owned<WebIntroTutorialConfig>& authored, PhaseConfigs& phases)
{
	AddPhase<WebIntroTutorialPhaseConfig>(phases).WebIntro = Owned<WebIntroTutorialConfig>(authored.Share());
}

} // namespace rooftop
