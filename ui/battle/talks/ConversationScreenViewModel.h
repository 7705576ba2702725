#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

// A line of the talk.
struct ConversationResponseData
{
	LocalizationId UnitName;
	LocalizationId UnitMessage;
	bool IsPlayer = false;
};

struct ConversationResponseShortAnswerData
{
	SpriteAssetId Icon;
	LocalizationId Message;
};

// A scripted talk.
struct ConversationScreenViewModel : ScreenViewModelBase
{
	Property<float> WaitingTime;              // seconds that a finished line stays
	Property<float> TypingDelay;              // seconds between two letters
	ActionCommand HideAnswerButtons;
	ActionCommand HideDialog;
	ActionCommand RequestNextAction;          // the line is done
	ActionCommand ChangeLocalization;
	NotifyCommand<int> ClickShortAnswerButton; // the place of the answer
	NotifyCommand<ConversationResponseShortAnswerData, int> SetShortAnswer;
	NotifyCommand<ConversationResponseData> ShowDialog;

	SHOWN_WITH(ScreenViewModelBase, HideAnswerButtons, HideDialog, ChangeLocalization, SetShortAnswer, ShowDialog)
};

} // namespace rooftop
