/*
 * Runs the skins tab: it lists the selected hero's skins and carries out what a tap on a cell
 * means. ShowHero builds the list anew on opening and on a change of hero; TryGetSkin acts by the
 * cell's type and, unless it leaves the window, refreshes the cells in place. Free and paid skins
 * go through TryObtainAndSelect to SelectSkin at once, those for an ad take the same path from a
 * callback.
 */
#include "app/windows/heroes/SkinsScreenViewMediator.h"

#include "app/windows/HeroLooks.h"
#include "app/windows/OpenShop.h"
#include "app/windows/heroes/SkinCells.h"
#include "app/windows/heroes/SkinGuide.h"
#include "engine/scene/SceneObject.h"
#include "game/ads/RewardedAdProcessingUiWrapper.h"
#include "game/analytics/IAnalytics.h"
#include "game/units/IUnitStand.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skins/ICharacterSkinService.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"

#include <algorithm>

namespace rooftop {

// The rotation is subscribed to here, so it lasts as long as the mediator and not just while the
// tab is shown.
SkinsScreenViewMediator::SkinsScreenViewMediator(IWindowModelsFactory& windows, const ICharacterProvider& heroes,
	IViewCharacterSelectionProvider& selection, const SkinCells& cells, SkinGuide& guide, ICharacterSkinService& skins,
	IPopupProvider& popups, RewardedAdProcessingUiWrapper& ads, IUnitStand& stand, HeroLooks& looks,
	IAnalytics& analytics)
	: WindowMediator(windows, &SkillsScreenViewModel::SkinsSelectViewModel),
	  _screen(windows.Build<SkillsScreenViewModel>(true)), _heroes(heroes), _selection(selection), _cells(cells),
	  _guide(guide), _skins(skins), _popups(popups), _ads(ads), _stand(stand), _looks(looks), _analytics(analytics),
	  _rotate(Window.RotateCharacter.Subscribe([this](float angle) { _stand.RotateCharacter(angle); }))
{
}

void SkinsScreenViewMediator::OnShow()
{
	WhileShown(_selection.CharacterSelected.Subscribe([this](const CharacterId& hero) { ShowHero(hero); }));
	// The hero may have been selected before the tab opened, so he is shown without waiting for a
	// change.
	ShowHero(_selection.SelectedCharacterId());
}

void SkinsScreenViewMediator::OnHide()
{
	Window.Skins.clear();
	_ads.Dispose(true);
}

// Ends the step at once. An empty action is skipped, as there is nothing to call.
void SkinsScreenViewMediator::Answer(const CompleteAction& done)
{
	if (done)
		done();
}

// Skins that he can have for nothing come first.
void SkinsScreenViewMediator::ShowHero(const CharacterId& hero)
{
	// Filling only adds and updates, so the former hero's cells would stay otherwise.
	Window.Skins.clear();
	Refresh(_heroes.Get(hero)->CurrentSkin());
	// Has to come between the filling and the loop, which moves the views of the cells. Each free
	// skin goes to the front in turn, so free A and B end up as B, A; the list itself keeps its
	// order.
	Window.Create.Execute();
	for (const auto& cell : Window.Skins)
		if (cell->CellType.Value() == CharacterSkinCellType::Get)
			if (const Ref<SceneObject>& view = cell->ViewObject.Value())
				view->SetSiblingIndex(0);
}

std::shared_ptr<Character> SkinsScreenViewMediator::Hero() const { return _heroes.Get(_selection.SelectedCharacterId()); }

// Marks the given skin, which need not be the one the hero wears. The listeners are added to new
// cells alone, so repeated refreshes don't make one tap count twice.
void SkinsScreenViewMediator::Refresh(const CharacterSkinId& active)
{
	_cells.Fill(Window, _selection.SelectedCharacterId(), active, [this](SkinCellViewModel& cell) {
		cell.TryGetSkin.AddListener<&SkinsScreenViewMediator::TryGetSkin>(this);
		cell.GoalTipClick.AddListener<&SkinsScreenViewMediator::OnGoalTipClick>(this);
	});
}

// A skin that he can't pay is marked all the same.
void SkinsScreenViewMediator::TryGetSkin(SkinCellViewModel& cell)
{
	using enum CharacterSkinCellType;
	// Id and type are copied first, so that isTaken judges the cell as it was when tapped.
	const CharacterSkinId skin = cell.SkinId.Value();
	const CharacterSkinCellType type = cell.CellType.Value();
	switch (type)
	{
		case Obtained: SelectSkin(skin); break;
		case Get:
		case Cash: TryObtainAndSelect(skin); break;
		case Ad: WatchAd(cell); break;
		case Shop:
		case DailyReward: _guide.Show(skin); break;
		// Leaves the whole window, so the refresh below is skipped.
		case EventMission: return _screen->Back.Execute();
		case Goal: break;
	}
	// Other types put the mark back on the current skin. With an ad, that holds until the callback
	// refreshes again.
	const bool isTaken = type == Obtained || type == Get || type == Cash;
	Refresh(isTaken ? skin : Hero()->CurrentSkin());
}

void SkinsScreenViewMediator::OnGoalTipClick(const CharacterSkinId& skin)
{
	_analytics.SkinScreenTappedEvent(_selection.SelectedCharacterId(), skin);
}

// If the skin can't be selected, the choice is not stored, yet the stand shows it.
void SkinsScreenViewMediator::SelectSkin(const CharacterSkinId& skin)
{
	if (_skins.CanSelectSkin(skin))
		_skins.SelectSkin(skin);
	_looks.Get(skin).StandOn(_stand);
	_analytics.SkinChangedEvent(_selection.SelectedCharacterId(), skin);
}

void SkinsScreenViewMediator::TryObtainAndSelect(const CharacterSkinId& skin)
{
	// Without the means the shop opens, and nothing is obtained or selected.
	if (!_skins.CanObtainSkin(skin))
		return OpenShop(_popups);
	_skins.ObtainSkin(skin);
	SelectSkin(skin);
}

void SkinsScreenViewMediator::WatchAd(SkinCellViewModel& cell)
{
	// The cell must be in the list, as the result is used without a test. Its shared pointer is
	// passed along with the button, so the button lives on even if the list is cleared during the
	// ad.
	const auto owner = std::ranges::find(Window.Skins, &cell, &std::shared_ptr<SkinCellViewModel>::get);
	_ads.Watch({*owner, &cell.WatchAdButton}, RewardedPlacementName::Skins,
		[this, skin = cell.SkinId.Value()](const std::string&) {
			// Works from the captured id, not the cell, since the list may have been rebuilt by
			// the time the ad ends.
			TryObtainAndSelect(skin);
			Refresh(Hero()->CurrentSkin());
		});
}

} // namespace rooftop
