/*
 * Shows finished deliveries as lit marks and as a text, once CanShow is set.
 */
#include "ui/battle/missions/DeliveryProgressView.h"

#include "base/text/Format.h"
#include "engine/canvas/CanvasGroup.h"
#include "ui/battle/messages/StepCounter.h"

namespace rooftop {

DESCRIBE_DERIVED(DeliveryProgressView, ViewBase, Counter)

void DeliveryProgressView::SetMaxItemsCount(int count)
{
	if (ViewModel()->CanShow.Value())
		Counter->SetItemsCount(count);
}

void DeliveryProgressView::SetCurrentItemIndex(int index)
{
	if (!ViewModel()->CanShow.Value())
		return;
	// Comes before the check below, so that the panel shows even with nothing delivered.
	Counter->Panel->Opacity = 1;
	if (index <= 0)
		return;
	// The index counts from 1, the marks from 0: 2 of 3 lights mark 1 and writes 2/3.
	Counter->ShowItem(index - 1);
	Counter->ChangeText(Format("{0}/{1}", index, ViewModel()->MaxItemsCount.Value()));
}

void DeliveryProgressView::Clear() { Counter->Hide(); }

} // namespace rooftop
