#pragma once

#include "ui/battle/bars/EliteEnemyHealthBarViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class EliteEnemyHealthBar;
class Image;
class Label;
class LocalizedLabel;

// The panel of a strong enemy, which shows who he is while he is near.
class EliteEnemyHealthBarView : public View<EliteEnemyHealthBarView, EliteEnemyHealthBarViewModel>
{
public:
	Ref<SceneObject> EliteEnemyHealthView; // the whole panel
	Ref<Image> Icon;
	Ref<Label> NameLabel;
	Ref<LocalizedLabel> NameLocalize;
	Ref<EliteEnemyHealthBar> HealthView;
	List<Ref<EliteEnemyHealthBar>> AbsorbHealthViews = Empty;

	static constexpr bool NeedsServices = false;

	void SetNameLocalized(const LocalizationId& name);
	void SetEnemyConfiguration(const std::shared_ptr<const HealthBarConfiguration>& configuration);
	void SetHealth(float health);
	void SetShield(float points);
	void UpdateHealthVisibility();
	void Reset();

	DESCRIBED(EliteEnemyHealthBarView)
};

} // namespace rooftop
