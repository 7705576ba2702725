/*
 * Turns a tab's state into what is seen: its content, the "soon" label, the click, the badge and
 * the colours of the name. A click only raises Selected, and the state stays as it was until some
 * listener calls SetState. The badge depends on the state and on the upgrade flag, so both setters
 * end up in ShowBadge.
 */
#include "ui/heroes/TabButtonView.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(TabStyle, State, ColorA, ColorB)
DESCRIBE_DERIVED(TabButtonView, ViewPart, Type, Button, Label, SoonLabel, NewUpdatesLabel, Styles, ChildViews)

void TabButtonView::WhenCreated()
{
	Button->AddListener([this] { Selected.Raise(*this); });
}

void TabButtonView::SetState(TabState state)
{
	// _state starts as Selected, so without the flag a first SetState(Selected) would return here
	// and apply nothing.
	if (_state == state && _isInitialized)
		return;
	_state = state;
	_isInitialized = true;
	SetShown(ChildViews, state == TabState::Selected);
	SoonLabel->SetActive(state == TabState::Soon);
	Button->IsInteractable = state == TabState::Selected || state == TabState::Available;
	ShowBadge();
	const auto style = std::ranges::find(Styles, state, &TabStyle::State);
	if (style == Styles.end())
		throw InvalidOperationException(Format("{0} has no colours for a tab that is {1}.", Object().Path(), NameOf(state)));
	Label->Corners = {style->ColorA, style->ColorA, style->ColorB, style->ColorB};
}

void TabButtonView::SetUpgradeIndicatorEnable(bool isEnabled)
{
	_hasUpgrades = isEnabled;
	ShowBadge();
}

void TabButtonView::ShowBadge() { NewUpdatesLabel->SetActive(_hasUpgrades && _state == TabState::Available); }

} // namespace rooftop
