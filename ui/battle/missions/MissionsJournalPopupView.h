#pragma once

#include "studio/routines/CoroutineContainer.h"
#include "ui/battle/missions/MissionsJournalPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class Image;
class LocalizedLabel;

// Shows one notice at a time: a new one takes the place of the one before.
class MissionsJournalPopupView : public View<MissionsJournalPopupView, MissionsJournalPopupViewModel>
{
public:
	Ref<Image> MissionIcon;
	Ref<LocalizedLabel> Message;
	Ref<rooftop::CanvasGroup> MessagePanel;
	float RevealDuration = 0; // seconds
	float HideDuration = 0;

	void ShowRecord(const MissionJournalRecordDetails& record);

	DESCRIBED(MissionsJournalPopupView)

private:
	CoroutineContainer _reveal; // goes on while the popup is hidden
};

} // namespace rooftop
