#pragma once

#include "base/events/Property.h"
#include "engine/scene/Component.h"
#include "ui/badges/VisualNotificationStyle.h"

#include <string>
#include <vector>

namespace rooftop {

class IVisualNotificationsService;
class Image;
class Label;

// The badge of a button: it shows the sum of its keys' counts, and nothing while that is 0.
class AbstractVisualNotificationView : public Component
{
public:
	Ref<Image> InfoIcon;   // may be missing, as the next one
	Ref<Label> CountLabel;
	VisualNotificationStyle Style = VisualNotificationStyle::Count;

	void Construct(IVisualNotificationsService& badges);

	DESCRIBED(AbstractVisualNotificationView)

protected:
	virtual std::vector<std::string> Keys() const = 0;

	// Called when one of its keys has a new count.
	virtual void OnValueUpdate(int count);

	void Follow(IVisualNotificationsService& badges);
	int Sum() const;

private:
	void SetNotificationsCount(int count);

	std::vector<const Property<int>*> _amounts;
	std::vector<Subscription> _changes;
};

} // namespace rooftop
