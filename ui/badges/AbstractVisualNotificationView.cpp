/*
 * Follows the counts of a badge's keys and shows their sum. Follow asks the derived class for Keys
 * and subscribes to each, and a change leads through OnValueUpdate to the new look.
 */
#include "ui/badges/AbstractVisualNotificationView.h"

#include "base/container/Container.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"
#include "ui/badges/IVisualNotificationsService.h"

namespace rooftop {

DESCRIBE_DERIVED(AbstractVisualNotificationView, Component, InfoIcon, CountLabel, Style)

void AbstractVisualNotificationView::Construct(IVisualNotificationsService& badges) { Follow(badges); }

void AbstractVisualNotificationView::Follow(IVisualNotificationsService& badges)
{
	// Old subscriptions go first, so following again doesn't leave the badge listening to former
	// keys.
	_changes.clear();
	_amounts.clear();
	// All amounts are gathered before the first subscription, so that a callback finds the full
	// sum.
	for (const std::string& key : Keys())
		_amounts.push_back(&badges.GetAmount(key));
	for (const Property<int>* amount : _amounts)
		_changes.push_back(amount->Subscribe([this](int count) { OnValueUpdate(count); }));
}

int AbstractVisualNotificationView::Sum() const
{
	int sum = 0;
	for (const Property<int>* amount : _amounts)
		sum += amount->Value();
	return sum;
}

// Ignores the single count: if keys hold 2 and 3 and the first becomes 4, the badge shows 7.
void AbstractVisualNotificationView::OnValueUpdate(int) { SetNotificationsCount(Sum()); }

void AbstractVisualNotificationView::SetNotificationsCount(int count)
{
	if (InfoIcon)
		InfoIcon->Object().SetActive(Style == VisualNotificationStyle::Info);
	if (CountLabel)
	{
		CountLabel->Object().SetActive(Style == VisualNotificationStyle::Count);
		CountLabel->SetNumber(count);
	}
	Object().SetActive(count > 0);
}

} // namespace rooftop
