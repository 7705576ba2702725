#pragma once

#include "app/testing/DebugOptions.h"
#include "engine/animation/ClipListener.h"
#include "ui/core/ViewPart.h"

namespace rooftop {

class IAdsService;
class IDebugOptionsPanel;
class IPlayerProvider;
class Label;
class PointerEvents;
class SignalBus;

// Shows the testers' options as a window over the game. Touching a line opens its group, presses its button or sets its next
// choice. Numbers are typed on keys of the window, which its template defines.
class DebugPanelView : public ViewPart, public ClipListener
{
public:
	Ref<SceneObject> Window;
	Ref<PointerEvents> Triggers; // invisible corners that open the window after three touches in a row
	Ref<Label> Errors;           // the number of errors in the log, shown if testers have asked for it
	Ref<SceneObject> Content;    // the parent of the lines
	Ref<Label> Answer;           // the number that is being typed, or the last error
	std::shared_ptr<const SceneObject> Line; // the template of a line: a label and a button on one object

	void Construct(IDebugOptionsPanel& panel, const IPlayerProvider& players, const IAdsService& ads, SignalBus& signals);
	void LateUpdate() override;

	void Hide();
	void Type(std::string_view key);
	void Enter();
	CALLED_BY_CONTENT(Hide, Type, Enter)

	DESCRIBED(DebugPanelView)

private:
	void FollowGame(const IPlayerProvider& players, const IAdsService& ads, SignalBus& signals);
	void TouchTrigger();
	void ShowLines();
	void AddLine();
	void Use(DebugOption option);
	void Try(const std::function<void()>& step);

	IDebugOptionsPanel* _panel = nullptr;
	double _lastTouch = 0; // when a trigger was last touched, in real seconds
	int _touches = 0;
	std::string _openGroup;
	std::vector<DebugOption> _options; // one for each line; a line that opens a group is an option, too
	std::vector<Ref<Label>> _lines;
	bool _isOutdated = true;
	DebugOption _number;               // the option whose value is being typed
	std::string _typed;
};

} // namespace rooftop
