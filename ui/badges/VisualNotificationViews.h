#pragma once

#include "base/ids/CharacterId.h"
#include "ui/badges/AbstractVisualNotificationView.h"
#include "ui/badges/VisualNotificationKeySelector.h"

namespace rooftop {

class AnimationPlayer;

// A badge for the keys that its template names.
class VisualNotificationKeyView : public AbstractVisualNotificationView
{
public:
	List<VisualNotificationKeySelector> Selectors = Empty;

	DESCRIBED(VisualNotificationKeyView)

protected:
	std::vector<std::string> Keys() const override;
};

// A badge that also moves as long as something waits.
class AnimatedVisualNotificationView : public VisualNotificationKeyView
{
public:
	Ref<AnimationPlayer> Animation; // may be missing

	void WhenEnabled() override;

	DESCRIBED(AnimatedVisualNotificationView)

protected:
	void OnValueUpdate(int count) override;
};

// A badge for everything that waits for one hero.
class VisualNotificationUnitUpgradesView : public AbstractVisualNotificationView
{
public:
	CharacterId Character;

	void SetUnit(IVisualNotificationsService& badges, const CharacterId& character);

	DESCRIBED(VisualNotificationUnitUpgradesView)

protected:
	std::vector<std::string> Keys() const override;
};

} // namespace rooftop
