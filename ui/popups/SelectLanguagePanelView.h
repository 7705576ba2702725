#pragma once

#include "ui/core/View.h"
#include "ui/popups/SelectLanguagePanelViewModel.h"

namespace rooftop {

class SetLanguageButtonView;

// Keeps its buttons when it is unbound, so that the same languages find them again.
class SelectLanguagePanelView : public View<SelectLanguagePanelView, SelectLanguagePanelViewModel>
{
public:
	Ref<SceneObject> ListParent;

	void AddLanguage(const std::shared_ptr<SetLanguageButtonViewModel>& language);
	void RemoveLanguage(const std::shared_ptr<SetLanguageButtonViewModel>& language);

	DESCRIBED(SelectLanguagePanelView)

protected:
	void OnBind() override;

private:
	using ButtonViews = std::vector<Ref<SetLanguageButtonView>>;

	ButtonViews::iterator FindButton(const std::shared_ptr<SetLanguageButtonViewModel>& language);

	ButtonViews _buttonViews;
};

} // namespace rooftop
