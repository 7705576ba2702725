/*
 * Shows one button view for each language, with ListParent fed from the view model's
 * LanguageButtons; the panel itself handles no clicks.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/popups/SelectLanguagePanelViewModel.h"
#include "ui/popups/SetLanguageButtonView.h"

namespace rooftop {

class SelectLanguagePanelView : public View<SelectLanguagePanelView, SelectLanguagePanelViewModel>
{
public:
	ViewList<SetLanguageButtonView> ListParent;

	DESCRIBED(SelectLanguagePanelView)
};

} // namespace rooftop
