#include "ui/popups/SelectLanguagePanelView.h"

#include "engine/scene/SceneObject.h"
#include "ui/popups/SetLanguageButtonView.h"
#include "ui/views/IComponentViewFactory.h"

namespace rooftop {

DESCRIBE_DERIVED(SelectLanguagePanelView, ViewBase, ListParent)

void SelectLanguagePanelView::OnBind()
{
	for (const auto& language : ViewModel()->LanguageButtons)
		AddLanguage(language);
}

void SelectLanguagePanelView::AddLanguage(const std::shared_ptr<SetLanguageButtonViewModel>& language)
{
	if (FindButton(language) == _buttonViews.end())
		_buttonViews.push_back(ComponentFactory->Get<SetLanguageButtonView>(language, *ListParent));
}

void SelectLanguagePanelView::RemoveLanguage(const std::shared_ptr<SetLanguageButtonViewModel>& language)
{
	auto found = FindButton(language);
	if (found == _buttonViews.end())
		return;
	Ref<SetLanguageButtonView> button = *found;
	_buttonViews.erase(found);
	ComponentFactory->Release(button);
}

auto SelectLanguagePanelView::FindButton(const std::shared_ptr<SetLanguageButtonViewModel>& language)
	-> ButtonViews::iterator
{
	return std::ranges::find(_buttonViews, language.get(),
		[](const auto& button) { return button->ViewModel(); });
}

} // namespace rooftop
