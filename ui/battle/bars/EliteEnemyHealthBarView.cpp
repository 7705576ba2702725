/*
 * Spreads the data of one strong enemy over a panel. One bar shows the health and a list of the
 * same bars shows the shield, so a configuration or a reset has to reach them all.
 * UpdateHealthVisibility shows the panel by the distance to the player.
 */
#include "ui/battle/bars/EliteEnemyHealthBarView.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/scene/SceneObject.h"
#include "ui/battle/bars/EliteEnemyHealthBar.h"
#include "ui/battle/bars/ShieldCells.h"

namespace rooftop {

DESCRIBE_DERIVED(EliteEnemyHealthBarView, ViewBase, EliteEnemyHealthView, Icon, NameLabel, NameLocalize, HealthView,
	AbsorbHealthViews)

void EliteEnemyHealthBarView::SetNameLocalized(const LocalizationId& name)
{
	// A missing id leaves the label as it was.
	if (!name.IsMissing())
		NameLocalize->SetTerm(name);
}

void EliteEnemyHealthBarView::SetEnemyConfiguration(const std::shared_ptr<const HealthBarConfiguration>& configuration)
{
	HealthView->SetEnemyConfiguration(configuration);
	for (const Ref<EliteEnemyHealthBar>& cell : AbsorbHealthViews)
		cell->SetEnemyConfiguration(configuration);
}

void EliteEnemyHealthBarView::SetHealth(float health) { HealthView->SetHealthImpact(health); }
void EliteEnemyHealthBarView::SetShield(float points) { ShowShield(AbsorbHealthViews, points); }

void EliteEnemyHealthBarView::UpdateHealthVisibility()
{
	const EliteEnemyHealthBarViewModel& panel = *ViewModel();
	if (!panel.PlayerTransform || !panel.EliteEnemyTransform)
		return;
	// Compares squares to spare a root: with a DistanceToHide of 10, an enemy who is 6 and 8 away
	// on two axes gives 100, which isn't less, so the panel hides.
	const Vector3 way = panel.EliteEnemyTransform->Position() - panel.PlayerTransform->Position();
	EliteEnemyHealthView->SetActive(way.SquaredLength() < panel.DistanceToHide * panel.DistanceToHide);
}

void EliteEnemyHealthBarView::Reset()
{
	// Without this transform UpdateHealthVisibility returns early, so it can't bring the panel
	// back before an enemy is set.
	ViewModel()->EliteEnemyTransform = nullptr;
	EliteEnemyHealthView->SetActive(false);
	ViewModel()->MakeVisible.Execute();
	HealthView->Reset();
	for (const Ref<EliteEnemyHealthBar>& cell : AbsorbHealthViews)
		cell->Reset();
}

} // namespace rooftop
