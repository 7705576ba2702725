/*
 * Runs the heroes' screen: binds its parts to their view models and marks the selected tab. Clicks
 * and calls for a tab meet in `Select`, which records the type, updates the states of the tabs and
 * switches what depends on them; only a click also tells the view model that gadgets or skins were
 * opened. The labels that say how to unlock a hero are chosen apart from that, while
 * `UnlockItemsRoot` follows the tab.
 */
#include "ui/heroes/SkillsScreenView.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"
#include "ui/heroes/CharacterSelectView.h"
#include "ui/heroes/GadgetSelectView.h"
#include "ui/heroes/PreviewCharacterView.h"
#include "ui/heroes/SkillTreeView.h"
#include "ui/heroes/SkinsSelectView.h"
#include "ui/heroes/TabButtonView.h"

namespace rooftop {

DESCRIBE(UnlockItem, CharacterId, Object, IsBattlePassEnabled)
RULE(UnlockItem, Object, Needed())
DESCRIBE_DERIVED(SkillsScreenView, ViewBase, BackButton, CharacterView, CharacterSetView, CharacterSkillTreeView,
	GadgetSelectView, SkinSelectView, TabButtonViews, UnlockItems, UnlockItemsRoot)

void SkillsScreenView::WhenCreated()
{
	// Subscribed once when the view is created, not on each binding; `_tabs` keeps the
	// subscriptions.
	for (const Ref<TabButtonView>& tab : TabButtonViews)
		_tabs.push_back(tab->Selected.Subscribe([this](TabButtonView& tab) { OnTabClick(tab); }));
}

void SkillsScreenView::WhenEnabled()
{
	// This overwrites a lock as well, so a lock on the gadgets has to be set after the screen is
	// enabled. `CurrentTabType` stays as it was.
	for (const Ref<TabButtonView>& tab : TabButtonViews)
		tab->SetState(tab->Type == TabType::Details ? TabState::Selected : TabState::Available);
}

void SkillsScreenView::OnBind()
{
	SkillsScreenViewModel& screen = *ViewModel();
	OnClick(*BackButton, screen.Back);
	BindChild(*CharacterView, screen.PreviewCharacterViewModel);
	BindChild(*CharacterSetView, screen.CharacterSelectViewModel);
	BindChild(*CharacterSkillTreeView, screen.CharacterSkillTreeViewModel);
	BindChild(*GadgetSelectView, screen.GadgetSelectViewModel);
	BindChild(*SkinSelectView, screen.SkinsSelectViewModel);
}

TabButtonView* SkillsScreenView::FindTab(TabType type) const
{
	for (const Ref<TabButtonView>& tab : TabButtonViews)
		if (tab->Type == type)
			return tab.Get();
	return nullptr;
}

TabButtonView& SkillsScreenView::GetTab(TabType type) const
{
	if (TabButtonView* tab = FindTab(type))
		return *tab;
	throw InvalidOperationException(Format("The screen has no tab of type {0}.", NameOf(type)));
}

void SkillsScreenView::OnTabClick(TabButtonView& tab)
{
	Select(tab);
	if (tab.Type == TabType::Gadgets)
		ViewModel()->GadgetOpened.Execute();
	if (tab.Type == TabType::Skins)
		ViewModel()->SkinOpened.Execute();
}

void SkillsScreenView::SelectTab(TabType type) { Select(GetTab(type)); }

void SkillsScreenView::Select(TabButtonView& selected)
{
	ViewModel()->CurrentTabType.Set(selected.Type);
	// A locked tab keeps its lock when another one is selected.
	for (const Ref<TabButtonView>& tab : TabButtonViews)
		if (tab.Get() != &selected && tab->State() != TabState::Locked)
			tab->SetState(TabState::Available);
	selected.SetState(TabState::Selected);
	ViewModel()->PreviewCharacterViewModel.MakeCharacterVisible.Execute(selected.Type != TabType::Skills);
	UnlockItemsRoot->SetActive(selected.Type == TabType::Details);
}

void SkillsScreenView::HasUpgrades(bool hasUpgrades, TabType type)
{
	// A badge for a tab that this screen lacks is dropped without an error, whereas `GetTab` would
	// throw.
	if (TabButtonView* tab = FindTab(type))
		tab->SetUpgradeIndicatorEnable(hasUpgrades);
}

void SkillsScreenView::EnableTab(bool isEnabled)
{
	GetTab(TabType::Gadgets).SetState(isEnabled ? TabState::Available : TabState::Locked);
	// The tab of the gadgets may be the current one, and the line above has just made it merely
	// available; selecting again restores it.
	if (isEnabled)
		SelectTab(ViewModel()->CurrentTabType.Value());
}

void SkillsScreenView::ShowUnlockLabel(const CharacterId& hero, bool isBattlePassEnabled)
{
	// Hiding all of them first leaves at most one label, and none when no item matches both the
	// hero and the battle pass.
	DisableUnlockLabels();
	const auto item = std::ranges::find_if(UnlockItems, [&](const UnlockItem& item) {
		return item.CharacterId == hero && item.IsBattlePassEnabled == isBattlePassEnabled;
	});
	if (item != UnlockItems.end())
		item->Object->SetActive(true);
}

void SkillsScreenView::DisableUnlockLabels()
{
	for (const UnlockItem& item : UnlockItems)
		item.Object->SetActive(false);
}

// There is no animation to wait for, so `onComplete`, which may be empty, runs before this
// returns.
void SkillsScreenView::Show(const CompleteAction& onComplete)
{
	Object().SetActive(true);
	if (onComplete)
		onComplete();
}

void SkillsScreenView::Hide(const CompleteAction& onComplete)
{
	Object().SetActive(false);
	if (onComplete)
		onComplete();
}

} // namespace rooftop
