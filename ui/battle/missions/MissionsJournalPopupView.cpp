/*
 * Fills the notice from a record and starts its passing show.
 */
#include "ui/battle/missions/MissionsJournalPopupView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "ui/effects/PassingPanel.h"

namespace rooftop {

DESCRIBE_DERIVED(MissionsJournalPopupView, ViewBase, MissionIcon, Message, MessagePanel, RevealDuration, HideDuration)

void MissionsJournalPopupView::ShowRecord(const MissionJournalRecordDetails& record)
{
	Message->SetTerm(record.Name);
	MissionIcon->Sprite = record.MissionIcon;
	MissionIcon->Color = record.IconColor;
	// The record says how long it stays, the view how long it takes to appear and to vanish. The
	// contents are set before it starts.
	_reveal.Start(PassingPanel::Show(*MessagePanel, RevealDuration, record.VisibilityDuration, HideDuration));
}

} // namespace rooftop
