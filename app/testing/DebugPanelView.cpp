/*
 * Draws the debug options as a list of lines and lets testers press, switch or type their values.
 * Events of the panel and the game only mark the list as outdated, and LateUpdate rebuilds it at
 * most once a frame while it is visible. A touched line goes through Use, which acts at once or
 * keeps the option in `_number` for Type and Enter. These actions run in Try, which shows errors
 * in Answer.
 */
#include "app/testing/DebugPanelView.h"

#include "app/testing/IDebugOptionsPanel.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"
#include "game/ads/IAdsService.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IPlayerProvider.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(DebugPanelView, ViewPart, Window, Triggers, Errors, Content, Answer, Line)

void DebugPanelView::Construct(
	IDebugOptionsPanel& panel, const IPlayerProvider& players, const IAdsService& ads, SignalBus& signals)
{
	_panel = &panel;
	panel.VisibilityChanged.Subscribe([this](bool isVisible) {
		Window->SetActive(isVisible);
		_isOutdated = true;
	}).EndWith(*this);
	panel.ValuesChanged.Subscribe([this] { _isOutdated = true; }).EndWith(*this);
	Triggers->OnClick.Subscribe([this] { TouchTrigger(); }).EndWith(*this);
	FollowGame(players, ads, signals);
}

// What the pages show changes also while nobody touches them.
void DebugPanelView::FollowGame(const IPlayerProvider& players, const IAdsService& ads, SignalBus& signals)
{
	const auto follow = [this](auto&... changes) {
		(changes.Subscribe([this] { _isOutdated = true; }).EndWith(*this), ...);
	};
	follow(players.OnSpawnPlayer(), players.Health(), ads.OnRewardedCompleted, ads.OnInterstitialCompleted, ads.OnMRECCompleted);
	const auto hear = [&]<class... Signals>() {
		(signals.Subscribe<Signals>([this] { _isOutdated = true; }).EndWith(*this), ...);
	};
	hear.operator()<CampaignMissionCompleteEndSignal, SideMissionCompletedSignal, EncounterCompletedSignal, CampCompletedSignal,
		PortalMissionCompletedSignal, ArenaMissionStartedSignal, ArenaMissionCompletedSignal, SceneLoadStartedSignal,
		SceneLoadFinishedSignal>();
}

void DebugPanelView::LateUpdate()
{
	Triggers->Object().SetActive(_panel->IsTriggerEnabled && _panel->AreTriggerButtonsEnabled && !_panel->IsVisible());
	const int errors = Log::Current().ErrorCount();
	// Errors are shown even while the panel is closed, but only if triggers are enabled at all.
	const bool isTold = errors > 0 && _panel->IsTriggerEnabled && _panel->IsErrorNotificationEnabled;
	Errors->Object().SetActive(isTold);
	if (isTold)
		Errors->SetNumber(errors);
	// The order of the test matters: while the panel is hidden, the mark isn't cleared, so the
	// list is rebuilt once it opens.
	if (_panel->IsVisible() && std::exchange(_isOutdated, false))
		ShowLines();
}

// Takes three touches in a row, so that no player opens the options by chance.
void DebugPanelView::TouchTrigger()
{
	const double now = FrameLoop::Current().Time().RealTime();
	// Touches at 10.0, 10.6 and 11.4 count 1, 2, 3, since each comes less than 1 after the one
	// before. A longer pause starts again at 1.
	_touches = now - std::exchange(_lastTouch, now) < 1 ? _touches + 1 : 1;
	if (_touches == 3)
		_panel->Show();
}

void DebugPanelView::Hide() { _panel->Hide(); }

void DebugPanelView::ShowLines()
{
	_options.clear();
	const DebugOptions options = _panel->ListOptions();
	for (const DebugOptions::OptionGroup& group : options.Groups())
	{
		const bool isOpen = group.Name == _openGroup;
		// A group's heading is itself an option to press. It opens its group, or closes it if it
		// is open, and as one name is kept, opening one closes another.
		_options.push_back({.Name = group.Name, .Press = [this, name = isOpen ? "" : group.Name] { _openGroup = name; }});
		if (isOpen)
			_options.insert(_options.end(), group.Options.begin(), group.Options.end());
	}
	// Lines are created when more are needed and then reused. Those left over are hidden, not
	// destroyed.
	while (_lines.size() < _options.size())
		AddLine();
	for (std::size_t i = 0; i < _lines.size(); ++i)
	{
		const bool isUsed = i < _options.size();
		_lines[i]->Object().SetActive(isUsed);
		if (isUsed)
			_lines[i]->Text = _options[i].Line();
	}
}

void DebugPanelView::AddLine()
{
	SceneObject& line = Scenes::Current().Instantiate(*Line, {.Parent = Content.Get()});
	// The button remembers its index, not its option, so it acts on whatever the line shows after
	// a rebuild.
	line.Find<Button>()->AddListener([this, index = _lines.size()] { Use(_options[index]); });
	_lines.push_back(*line.Find<Label>());
}

// Takes a copy, so the option stays intact whatever happens to `_options` meanwhile.
void DebugPanelView::Use(DebugOption option)
{
	_number = {};
	_typed.clear();
	Try([&] {
		if (option.Press)
			return option.Press();
		if (!option.Write)
			return;
		const std::string value = option.Read();
		std::vector<std::string> choices;
		if (option.Choices)
			choices = option.Choices();
		else if (value == "on" || value == "off")
			choices = {"on", "off"};
		else
			_number = option;
		const auto chosen = std::ranges::find(choices, value);
		if (!choices.empty())
			option.Write(choices.end() - chosen > 1 ? chosen[1] : choices[0]);
	});
}

void DebugPanelView::Type(std::string_view key)
{
	// Keys are ignored until an option that takes typed text was touched.
	if (!_number.Write)
		return;
	_typed += key;
	Answer->Text = _number.Name + " = " + _typed;
}

void DebugPanelView::Enter()
{
	// Empties `_typed` before writing, so the next entry starts afresh even if this value is
	// refused.
	if (_number.Write)
		Try([this] { _number.Write(std::exchange(_typed, "")); });
}

// Shows the message of an error to the tester, and passes the error on to the log.
void DebugPanelView::Try(const std::function<void()>& step)
{
	// Set before the step, so the lines are also refreshed when it throws halfway.
	_isOutdated = true;
	Answer->Text.clear();
	try
	{
		step();
	}
	catch (const std::exception& error)
	{
		Answer->Text = error.what();
		throw;
	}
}

} // namespace rooftop
