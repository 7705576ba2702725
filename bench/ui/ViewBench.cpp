/*
 * Measures how a changed property reaches its view, and how long a pooled view takes to open and
 * close. One model is used throughout; the pool makes its view from the template in the
 * configuration and puts it under the parent. The first comparison needs the view open, the second
 * needs it back in the pool.
 */
#include "base/Context.h"
#include "base/container/Container.h"
#include "bench/Bench.h"
#include "engine/scene/Scenes.h"
#include "ui/core/View.h"
#include "ui/views/ViewPool.h"
#include "ui/views/ViewsConfig.h"

#include <functional>

using namespace rooftop;

namespace {

struct UnitViewModel : ComponentViewModelBase
{
	Property<int> Level;
	Property<float> Health;
	Property<float> Power;
	Property<bool> IsSelected;
	Property<std::string> Name;
	NotifyCommand<int> Move;

	SHOWN_WITH(ComponentViewModelBase, Level, Health, Power, IsSelected, Name, Move)
};

// Has members with the names and types of the model's properties, and a method for its command.
class UnitView : public View<UnitView, UnitViewModel>
{
public:
	int Level = 0;
	float Health = 0;
	float Power = 0;
	bool IsSelected = false;
	std::string Name;
	void Move(int places) { Level += places; }
	DESCRIBED(UnitView)
};

} // namespace

DESCRIBE_DERIVED(UnitView, ViewBase)

BENCH(Views)
{
	Context fresh;
	Scenes& scenes = Scenes::Current();
	SceneObject& idle = scenes.Create("idle");
	SceneObject& parent = scenes.Create("parent");
	UnitView& original = idle.Add<UnitView>();
	ViewsConfig config;
	// The scene owns the original, so this pointer must not delete it.
	config.Components.Add(std::shared_ptr<const ViewBase>(std::shared_ptr<void>(), &original));
	ViewTemplates templates(config);
	ViewPool pool(idle, templates);

	auto unit = std::make_shared<UnitViewModel>();
	auto& view = static_cast<UnitView&>(pool.Get(KeyOf<UnitViewModel>, unit, parent, nullptr));
	float health = 0;
	std::function<void(const float&)> setHealth = [&](const float& value) { view.Health = value; };
	// Counting up gives the property a new value to pass on.
	Compare("a changed value reaches its view (peer: a std::function)",
		[&] { unit->Health.Set(++health); }, [&] { setHealth(++health); });

	pool.Release(view);
	SceneObject& object = scenes.Create("object", &idle);
	Compare("open a pooled view of 6 values (peer: move a plain object)",
		[&] { pool.Release(pool.Get(KeyOf<UnitViewModel>, unit, parent, nullptr)); },
		[&] {
			// Ends where it began, switched off under idle, so that each call does the same work.
			object.SetParent(&parent, Placing::KeepLocal);
			object.SetActive(true);
			object.SetActive(false);
			object.SetParent(&idle, Placing::KeepLocal);
		});
}
