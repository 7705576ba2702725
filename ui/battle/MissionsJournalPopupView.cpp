/*
 * Shows a journal record as a notice that fades in, stays for the time the record asks for and
 * fades out. `ShowRecord` fills in the text and icon, then starts the `Reveal` routine.
 */
#include "ui/battle/MissionsJournalPopupView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/flow/Waits.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

DESCRIBE_DERIVED(MissionsJournalPopupView, ViewBase, MissionIcon, Message, MessagePanel, RevealDuration, HideDuration)

void MissionsJournalPopupView::ShowRecord(const MissionJournalRecordDetails& record)
{
	Message->SetTerm(record.Name);
	MissionIcon->Sprite = record.MissionIcon;
	MissionIcon->Color = record.IconColor;
	_reveal->Start(Reveal(record.VisibilityDuration));
}

// With 0.5 s to reveal, 3 s to stay and 0.5 s to hide, the panel is active for about 4 s. It is
// switched on before the first fade and off only after the last.
Flow<> MissionsJournalPopupView::Reveal(float duration)
{
	MessagePanel->Object().SetActive(true);
	co_await CoroutineExtention::StartLerp(RevealDuration, [this](float part) { MessagePanel->Opacity = part; });
	co_await Seconds(duration);
	co_await CoroutineExtention::StartLerp(HideDuration, [this](float part) { MessagePanel->Opacity = 1 - part; });
	MessagePanel->Object().SetActive(false);
}

} // namespace rooftop
