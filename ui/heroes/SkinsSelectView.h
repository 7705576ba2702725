#pragma once

#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/heroes/SkinCellView.h"

namespace rooftop {

class HeroTurner;

// The tab of the skins.
class SkinsSelectView : public View<SkinsSelectView, SkinsSelectViewModel>
{
public:
	ViewList<SkinCellView> Cells;
	Ref<SceneObject> SoonSkin;              // announces others, behind the last one
	Ref<rooftop::HeroTurner> HeroTurner;

	void Create();

	DESCRIBED(SkinsSelectView)

protected:
	void OnBind() override;
};

} // namespace rooftop
