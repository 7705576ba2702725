#pragma once

#include "base/maths/Color.h"
#include "ui/core/ViewPart.h"
#include "ui/heroes/SkillsScreenViewModel.h"

namespace rooftop {

class Button;
class Label;
struct Color;

enum class TabState
{
	Selected = 0,
	Available = 1,
	Locked = 2,
	Soon = 3,
};
ENUM(TabState, Selected, Available, Locked, Soon)

// The colours of a tab's name, from top to bottom.
struct TabStyle
{
	TabState State = TabState::Selected;
	Color ColorA;
	Color ColorB;

	DESCRIBED(TabStyle)
};

class TabButtonView : public ViewPart
{
public:
	TabType Type = TabType::Details;
	Ref<rooftop::Button> Button;
	Ref<rooftop::Label> Label;
	Ref<SceneObject> SoonLabel;
	Ref<SceneObject> NewUpdatesLabel;
	List<TabStyle> Styles = Empty;
	List<Ref<SceneObject>> ChildViews = Empty; // the content; shown while the tab is selected

	Event<TabButtonView&> Selected;            // by the player

	TabState State() const { return _state; }
	void SetState(TabState state);
	void SetUpgradeIndicatorEnable(bool isEnabled);

	void WhenCreated() override;

	DESCRIBED(TabButtonView)

private:
	void ShowBadge();

	TabState _state = TabState::Selected;
	bool _hasUpgrades = false;
	bool _isInitialized = false;
	Subscription _click;
};

} // namespace rooftop
