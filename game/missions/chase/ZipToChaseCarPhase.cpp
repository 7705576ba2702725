/*
 * Waits until the player zips onto the chased car, and wins or loses with that zip. The shared
 * MissionIndicatorHandler helps him to aim. When a zip starts whose target is the car's handle,
 * Follow hides the interface, begins the cinematic state and listens to the skill, whose status
 * then completes the phase. After a success the interface stays hidden for what follows, and
 * OnClear shows it again.
 */
#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ICar.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/missions/chase/ChasePhases.h"
#include "game/missions/chase/MissionIndicatorHandler.h"
#include "game/missions/phases/AbstractPhase.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IWebHandle.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSignals.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/cash/LootBoxPopupViewModel.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/battle/marks/TutorialPopupViewModel.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

namespace {

class ZipToChaseCarPhase final : public AbstractPhase
{
public:
	ZipToChaseCarPhase(const ZipToChaseCarPhaseConfig& config, IWindowProvider& windows, const IMissionCarsRepository& cars,
		const IPlayerProvider& players, MissionIndicatorHandler& guide, SignalBus& signals)
		: AbstractPhase(config), _config(config), _windows(windows), _cars(cars), _players(players), _guide(guide),
		  _signals(signals)
	{
		_guide.SetTimeValues(config.TimeFreezeDuration, config.TimeUnfreezeDuration, config.TimeScale);
	}

private:
	EventData GetPhaseDetails() const override { return {{"ZipPointActivationCount", _zipActivationsCount}}; }

	void OnEnter() override
	{
		_zipActivationsCount = 0;
		_car = _cars.HidingFromChaseCar();
		_guide.Start(_car, _config.TutorialTag, _config.AvailableCharacters);
		// Subscribing after Start misses nothing. Start updates the handler at once, but it has
		// just forgotten the mark and cannot tell the event before a later frame.
		WhileEntered(_guide.OnMissionIndicatorShow.Subscribe([this] { ++_zipActivationsCount; }));
		WhileEntered(_signals.Subscribe<WebZipStartedSignal>([this](const WebZipStartedSignal& signal) {
			// Zips to other targets do not matter here. The addresses are compared, so it must be
			// this car's own handle.
			if (_car && _car->Handle() && signal.TargetTransform.Get() == &_car->Handle()->Transform())
				Follow(signal.Skill);
		}));
	}

	void Follow(const Ref<IActiveSkill>& zip)
	{
		// Time gets fast again for the flight, while the camera stays on the car and the handler
		// stops reacting to his aim.
		_guide.EnableIndicator(false);
		SetActiveUI(false);
		_zip = zip->OnSetStatus().Subscribe([this](SkillStatus status) { HearOf(status); });
		TellCinematic(true);
	}

	void HearOf(SkillStatus status)
	{
		// A failure undoes at once what Follow did. A success leaves the interface hidden and the
		// cinematic on, and adds CinematicPlaying, which StopCarCinematicPhase or DestroyCarPhase
		// removes later. Other statuses are passed over, as the zip is still under way.
		if (status == SkillStatus::Failed)
		{
			SetActiveUI(true);
			TellCinematic(false);
			CompletePhase(false);
		}
		else if (status == SkillStatus::Success)
		{
			if (const IUnit* player = _players.Player())
				player->State().Attributes().TryApply(UnitAttribute::CinematicPlaying);
			CompletePhase(true);
		}
	}

	void TellCinematic(bool isOn)
	{
		if (const IUnit* player = _players.Player())
			player->Events().Tell(CinematicSetStateSignal{CinematicType::ChaseCarMission, isOn});
	}

	void SetActiveUI(bool isVisible)
	{
		// Hiding and showing go through the same list, so a window added here is also brought
		// back.
		const std::shared_ptr<WindowViewModelBase> windows[] = {_windows.GetScreen<BattleScreenViewModel>(),
			_windows.GetPopup<InputPopupViewModel>(true), _windows.GetPopup<LootBoxPopupViewModel>(true),
			_windows.GetPopup<IndicatorsPopupViewModel>(true), _windows.GetPopup<TutorialPopupViewModel>(true)};
		for (const auto& window : windows)
			if (isVisible)
				window->MakeVisible.Execute();
			else
				window->MakeInvisible.Execute();
		// Remembered for OnClear, which must not show the interface or end the cinematic if this
		// phase did not hide it.
		_isInterfaceHidden = !isVisible;
	}

	void OnExit() override
	{
		_zip.End();
		_guide.Clear(); // who destroys the car meanwhile keeps his tag
	}

	// He may still have been on his way.
	void OnClear() override
	{
		// After a failed zip, or if none began, there is nothing to undo. After a success the flag
		// is still set, so the interface comes back here.
		if (!_isInterfaceHidden)
			return;
		SetActiveUI(true);
		TellCinematic(false);
	}

	// Held by reference, so the config has to outlive the phase that it creates.
	const ZipToChaseCarPhaseConfig& _config;
	IWindowProvider& _windows;
	const IMissionCarsRepository& _cars;
	const IPlayerProvider& _players;
	MissionIndicatorHandler& _guide;
	SignalBus& _signals;
	Ref<ICar> _car;
	Subscription _zip;
	int _zipActivationsCount = 0;
	bool _isInterfaceHidden = false;
};

} // namespace

DESCRIBE_DERIVED(ZipToChaseCarPhaseConfig, ChaseCarPhaseConfig)

std::shared_ptr<IPhase> ZipToChaseCarPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ZipToChaseCarPhase>(*this);
}

} // namespace rooftop
