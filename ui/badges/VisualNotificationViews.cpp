/*
 * Gives badges their keys: from a template's selectors, or from a hero's id. The animated badge
 * adds movement to the first kind, and the hero's badge can change its hero while in use.
 */
#include "ui/badges/VisualNotificationViews.h"

#include "base/container/Container.h"
#include "engine/animation/AnimationPlayer.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"
#include "ui/badges/IVisualNotificationsService.h"
#include "ui/badges/VisualNotificationsList.h"

namespace rooftop {

DESCRIBE_DERIVED(VisualNotificationKeyView, AbstractVisualNotificationView, Selectors)
DESCRIBE_DERIVED(AnimatedVisualNotificationView, VisualNotificationKeyView, Animation)
DESCRIBE_DERIVED(VisualNotificationUnitUpgradesView, AbstractVisualNotificationView, Character)

std::vector<std::string> VisualNotificationKeyView::Keys() const
{
	std::vector<std::string> keys;
	for (const VisualNotificationKeySelector& selector : Selectors)
		keys.emplace_back(selector.Value.View());
	return keys;
}

void AnimatedVisualNotificationView::OnValueUpdate(int count)
{
	// The base goes first, as it switches the badge's object on or off before the animation is
	// touched.
	VisualNotificationKeyView::OnValueUpdate(count);
	if (!Animation)
		return;
	if (count < 1)
		Animation->Stop();
	else
		Animation->Play();
}

void AnimatedVisualNotificationView::WhenEnabled()
{
	if (!Animation)
		return;
	// Starts from rest, not from the pose in which the badge was last hidden.
	Animation->Rewind();
	Animation->Object().SetLocalRotation(Quaternion::Identity);
	if (Sum() > 0)
		Animation->Play();
}

void VisualNotificationUnitUpgradesView::SetUnit(IVisualNotificationsService& badges, const CharacterId& character)
{
	// Set before Follow, which reads Character through Keys.
	Character = character;
	Follow(badges);
}

std::vector<std::string> VisualNotificationUnitUpgradesView::Keys() const
{
	if (Character.IsMissing())
		return {};
	// A hero with the id "ana" gives "ana", "ana_skills", "ana_gadgets" and "ana_skins".
	return {std::string(Character.View()), VisualNotificationsList::SkillsOf(Character),
		VisualNotificationsList::GadgetsOf(Character), VisualNotificationsList::SkinsOf(Character)};
}

} // namespace rooftop
