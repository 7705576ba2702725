/*
 * Carries the notice of a mission to its view, as one record with all that is shown.
 */
#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

struct MissionJournalRecordDetails
{
	SpriteAssetId MissionIcon;
	Color IconColor;
	LocalizationId Name;
	// Handed on beside the view's own times for appearing and vanishing.
	float VisibilityDuration = 0; // seconds
};

// The notice that a mission begins.
struct MissionsJournalPopupViewModel : PopupViewModelBase
{
	NotifyCommand<MissionJournalRecordDetails> ShowRecord;

	SHOWN_WITH(PopupViewModelBase, ShowRecord)
};

} // namespace rooftop
