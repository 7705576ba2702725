/*
 * Fills the list of skins and passes the turning of the hero on to the view model.
 */
#include "ui/heroes/SkinsSelectView.h"

#include "engine/scene/SceneObject.h"
#include "ui/heroes/HeroTurner.h"

namespace rooftop {

DESCRIBE_DERIVED(SkinsSelectView, ViewBase, Cells, SoonSkin, HeroTurner)

void SkinsSelectView::OnBind()
{
	WhileBound(HeroTurner->OnTurn.Subscribe([this](float turn) { ViewModel()->RotateCharacter.Execute(turn); }));
}

void SkinsSelectView::Create()
{
	Cells.Show(ViewModel()->Skins);
	// Done after `Show`, so that the count includes the new cells.
	SoonSkin->SetSiblingIndex(Cells->ChildCount());
}

} // namespace rooftop
