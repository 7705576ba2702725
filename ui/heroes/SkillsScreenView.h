#pragma once

#include "ui/core/View.h"
#include "ui/heroes/SkillsScreenViewModel.h"

namespace rooftop {

class CharacterSelectView;
class GadgetSelectView;
class PreviewCharacterView;
class SkillTreeView;
class SkinsSelectView;
class TabButtonView;

// Says how to get one of the heroes, with the battle pass or without it.
struct UnlockItem
{
	rooftop::CharacterId CharacterId;
	Ref<SceneObject> Object;
	bool IsBattlePassEnabled = false;

	DESCRIBED(UnlockItem)
};

class SkillsScreenView : public View<SkillsScreenView, SkillsScreenViewModel>
{
public:
	Ref<Button> BackButton;
	Ref<PreviewCharacterView> CharacterView;
	Ref<CharacterSelectView> CharacterSetView;
	Ref<SkillTreeView> CharacterSkillTreeView;
	Ref<rooftop::GadgetSelectView> GadgetSelectView;
	Ref<SkinsSelectView> SkinSelectView;
	List<Ref<TabButtonView>> TabButtonViews = Empty;
	List<UnlockItem> UnlockItems = Empty;
	Ref<SceneObject> UnlockItemsRoot;

	void HasUpgrades(bool hasUpgrades, TabType tab);
	void SelectTab(TabType tab);
	void EnableTab(bool isEnabled);
	void ShowUnlockLabel(const CharacterId& hero, bool isBattlePassEnabled);
	void DisableUnlockLabels();

	// Unlike in other windows, these call back even if the screen is shown or hidden already.
	void Show(const CompleteAction& onComplete) override;
	void Hide(const CompleteAction& onComplete) override;

	void WhenCreated() override;
	void WhenEnabled() override;

	DESCRIBED(SkillsScreenView)

protected:
	void OnBind() override;

private:
	TabButtonView* FindTab(TabType type) const;
	TabButtonView& GetTab(TabType type) const;
	void OnTabClick(TabButtonView& tab);
	void Select(TabButtonView& tab);

	std::vector<Subscription> _tabs;
};

} // namespace rooftop
