#pragma once

#include "engine/tween/Sequence.h"
#include "ui/core/NotificationViewBase.h"

namespace rooftop {

class Image;
class Label;
class LayoutGroup;
class LocalizedLabel;
struct TextNotificationViewModel;

// A banner that fades in, stays and fades out.
class BannerNotificationView : public NotificationViewBase
{
public:
	Ref<Image> MissionIcon;
	List<Ref<Image>> ColoredImages = Empty;
	Ref<LocalizedLabel> NotificationLabel;
	List<Ref<Label>> ColoredTexts = Empty;
	Ref<LayoutGroup> HorizontalLayoutGroup; // lines up icon and label

	DESCRIBED(BannerNotificationView)

protected:
	// Begins the banner's animation anew. Whoever adds to it ends with `StayAndHide`.
	Sequence& FadeIn();
	void StayAndHide();

	void OnUnbind() override { _sequence.Kill(); }

private:
	TextNotificationViewModel& Banner() const;
	void Hide();

	Sequence _sequence;
};

} // namespace rooftop
