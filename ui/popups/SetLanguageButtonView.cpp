/*
 * Turns a press into Select with the language that the view model holds at that moment.
 */
#include "ui/popups/SetLanguageButtonView.h"

namespace rooftop {

DESCRIBE_DERIVED(SetLanguageButtonView, ViewBase, LanguageNameLabel, SelectBtn, ButtonImage, EnableImage,
	DisableImage)

void SetLanguageButtonView::OnBind()
{
	OnClick(*SelectBtn, [this] { ViewModel()->Select.Execute(ViewModel()->Language.Value()); });
}

} // namespace rooftop
