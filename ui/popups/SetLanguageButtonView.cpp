#include "ui/popups/SetLanguageButtonView.h"

namespace rooftop {

DESCRIBE_DERIVED(SetLanguageButtonView, ViewBase, LanguageNameLabel, SelectBtn, ButtonImage, EnableImage,
	DisableImage)

void SetLanguageButtonView::WhenCreated()
{
	SelectBtn->AddListener([this] { TrySelect(); });
}

} // namespace rooftop
