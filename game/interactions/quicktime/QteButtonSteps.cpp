/*
 * Runs quick time steps in which a button has to be filled before its time is up, either by taps
 * or by holding it. The common base owns the button, the clock and the fill, while the derived
 * classes say how input and time change the fill. Input and clock both go through `AddFill`, and a
 * full button or spent time leads to `End`, which tells the outcome. The button then fades out in
 * a flow of its own, so that the next step needn't wait.
 */
#include "base/container/Container.h"
#include "base/maths/Maths.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/core/GameTime.h"
#include "game/interactions/QuickTimeEventConfiguration.h"
#include "game/interactions/quicktime/AbstractQteStep.h"
#include "ui/battle/input/QuickTimeEventsPopupViewModel.h"
#include "ui/navigation/IPopupProvider.h"

namespace rooftop {

namespace {

// A button on the screen that wants to be filled.
class AnyButtonStep : public AbstractQteStep
{
public:
	AnyButtonStep(const QteAnyButtonStepConfiguration& config, IPopupProvider& popups)
		: _config(config), _popup(popups.Get<QuickTimeEventsPopupViewModel>(true)) {}
	~AnyButtonStep() override { RemoveButton(); }

	float Impact() const final { return 1; }
	float Progress() const final { return _fill; }

protected:
	// Called at each start with the new button. `OnStop` ends the returned subscription.
	virtual Subscription Listen(QTEButtonViewModel& button) = 0;
	virtual float FillSpeed() const = 0; // how much the fill changes by itself in a second
	virtual bool IsTapped() const = 0;
	virtual bool IsTimeUp(float elapsed) const { return elapsed >= _config.MaxDuration; }
	virtual bool CanBeFull() const { return true; }
	virtual bool LooksFailed() const { return true; } // whether a failed button is shown as such

	void AddFill(float amount)
	{
		// The limits keep decay from building up a debt: an untouched button stays at 0, and a tap
		// of 0.25 then gives 0.25.
		_fill = Clamp01(_fill + amount);
		if (_fill >= 1 && CanBeFull())
			End(true);
	}

private:
	void OnStart() final
	{
		RemoveButton();
		_fill = 0;
		_button = std::make_shared<QTEButtonViewModel>();
		_popup->Buttons.Add(_button);
		_button->Position.Set(_config.ScreenSpacePosition);
		_button->Visibility.Set(1);
		_button->IsActiveTap.Set(IsTapped());
		_button->Icon.Set(_config.Icon);
		_touches = Listen(*_button);
		_time.Start(SpendTime());
	}

	void OnStop() final
	{
		_touches.End();
		_time.Stop();
		// There is no button before the first start or after the fade-out.
		if (!_button)
			return;
		_button->IsActiveTap.Set(false);
		_hiding.Stop();
		_hiding.Start(HideButton());
	}

	Flow<> SpendTime()
	{
		// Asked before the first frame, too, so a tap button with a `MaxDuration` of 0 fails
		// without waiting for one.
		for (float elapsed = 0; !IsTimeUp(elapsed);)
		{
			_button->Progress.Set(_fill);
			co_await NextFrame();
			// Unscaled, so that slowed game time doesn't give the player longer.
			const float seconds = FrameLoop::Current().Time().UnscaledDeltaTime();
			elapsed += seconds;
			// With a speed of -0.2, half a second takes 0.1 from the fill.
			AddFill(FillSpeed() * seconds);
			// `AddFill` may have completed the step. Without this check the loop would run on and
			// fail it afterwards.
			if (State() != QuickTimeEventStepState::Running)
				co_return;
		}
		End(false);
	}

	void End(bool isFull)
	{
		// Input and clock end before the outcome is told, so neither can end the step twice. The
		// button is still there for the next lines, since `HideButton` waits at least a frame
		// before removing it.
		OnStop();
		// Shows the outcome and not the last fill: a failed button drops to empty.
		_button->Progress.Set(isFull ? 1 : 0);
		_button->PlayCompleteAnimation.Execute(isFull || !LooksFailed());
		isFull ? CompleteStep() : FailStep();
	}

	// The button fades out while the next steps go on.
	Flow<> HideButton()
	{
		co_await Seconds(_config.HideDelay);
		// With a `HideDuration` of 0.5, the visibility after 0.2 seconds is 0.6. A duration of 0
		// skips the loop and thus the division.
		for (float elapsed = 0; elapsed < _config.HideDuration; elapsed += FrameTime())
		{
			_button->Visibility.Set(1 - elapsed / _config.HideDuration);
			co_await NextFrame();
		}
		_button->Visibility.Set(0);
		co_await NextFrame();
		RemoveButton();
	}

	void RemoveButton()
	{
		// The member is cleared in the same step, so a second call does nothing.
		if (_button)
			_popup->Buttons.Remove(std::exchange(_button, nullptr));
	}

	const QteAnyButtonStepConfiguration& _config;
	std::shared_ptr<QuickTimeEventsPopupViewModel> _popup;
	std::shared_ptr<QTEButtonViewModel> _button; // until it has faded out
	float _fill = 0;
	Subscription _touches;
	Flows _time{*this};
	// Apart from `_time`, so that `OnStop` can end the clock and still start the fade.
	Flows _hiding{*this};
};

class QteButtonStep final : public AnyButtonStep
{
public:
	QteButtonStep(const QteButtonStepConfiguration& config, IPopupProvider& popups)
		: AnyButtonStep(config, popups), _config(config) {}

private:
	Subscription Listen(QTEButtonViewModel& button) override
	{
		return button.Click.Subscribe([this] { AddFill(_config.OneTapFillAmount); });
	}
	// Negative: the fill sinks by itself, and the player has to tap faster than it does.
	float FillSpeed() const override { return -_config.DecaySpeed; }
	bool IsTapped() const override { return true; }
	bool LooksFailed() const override { return !_config.DisableFailAnimation; }

	// The base keeps its own `_config` private and of the wider type, so the same configuration is
	// held again here.
	const QteButtonStepConfiguration& _config;
};

class QteHoldButtonStep final : public AnyButtonStep
{
public:
	QteHoldButtonStep(const QteHoldButtonStepConfiguration& config, IPopupProvider& popups)
		: AnyButtonStep(config, popups), _config(config) {}

private:
	Subscription Listen(QTEButtonViewModel& button) override
	{
		// A restarted step begins as released, even if the button was held when it last ended.
		_isHeld = false;
		return button.SetButtonState.Subscribe([this](QTEButtonState state) { _isHeld = state == QTEButtonState::Hold; });
	}
	float FillSpeed() const override { return _isHeld ? _config.IncreaseSpeed : -_config.DecaySpeed; }
	bool IsTapped() const override { return false; }
	// Here a `MaxDuration` of 0 or less means no limit.
	bool IsTimeUp(float elapsed) const override { return _config.MaxDuration > 0 && AnyButtonStep::IsTimeUp(elapsed); }
	// With `IgnoreComplete` a full button doesn't end the step: it runs until its time is up,
	// which counts as failed, or until it is stopped.
	bool CanBeFull() const override { return !_config.IgnoreComplete; }

	const QteHoldButtonStepConfiguration& _config;
	bool _isHeld = false;
};

} // namespace

DESCRIBE_DERIVED(QteAnyButtonStepConfiguration, IQuickTimeEventStepConfiguration, Icon, ScreenSpacePosition, MaxDuration,
	DecaySpeed, HideDelay, HideDuration)
DESCRIBE_DERIVED(QteButtonStepConfiguration, QteAnyButtonStepConfiguration, OneTapFillAmount, DisableFailAnimation)
DESCRIBE_DERIVED(QteHoldButtonStepConfiguration, QteAnyButtonStepConfiguration, IncreaseSpeed, IgnoreComplete)

std::shared_ptr<IQuickTimeEventStep> QteButtonStepConfiguration::CreateStep(Container& services) const
{
	return services.Create<QteButtonStep>(*this);
}

std::shared_ptr<IQuickTimeEventStep> QteHoldButtonStepConfiguration::CreateStep(Container& services) const
{
	return services.Create<QteHoldButtonStep>(*this);
}

} // namespace rooftop
