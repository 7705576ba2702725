/*
 * Compares taking elements from a pool and returning them with two other ways: switching objects
 * on and off, and copying and destroying them.
 */
#include "base/Context.h"
#include "bench/Bench.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"
#include "studio/pools/PoolContainer.h"

using namespace rooftop;

BENCH(Pools)
{
	constexpr int Count = 10'000;
	Context fresh;
	Event<SceneObject&> onCreateElement;
	PoolContainer pool("pool.Stones", Placing::KeepLocal, nullptr, onCreateElement);
	SceneObject& stone = Scenes::Current().Create("Stone");
	const auto& original = stone.Add<SimplePoolableElement>();
	// This pointer owns nothing and deletes nothing; the stone belongs to its scene.
	pool.AddElementPrefab({std::shared_ptr<void>(), &original});

	std::vector<PoolableElement*> stones(Count);
	auto useAll = [&] {
		// All are taken before any goes back, or one element could serve every turn.
		for (PoolableElement*& stone : stones)
			stone = &pool.RetrieveElement<SimplePoolableElement>([](SimplePoolableElement&) {});
		for (PoolableElement* stone : stones)
			stone->ReturnElement();
	};
	// Needed before switchAll, which would otherwise meet null pointers.
	useAll();
	auto switchAll = [&] {
		for (PoolableElement* stone : stones)
			stone->Object().SetActive(true);
		for (PoolableElement* stone : stones)
			stone->Object().SetActive(false);
	};
	Compare("use 10,000 pooled elements (peer: switch them on and off)", useAll, switchAll);

	auto makeAll = [&] {
		for (int i = 0; i < Count; ++i)
			Scenes::Current().Instantiate(stone).Destroy();
		FrameLoop::Current().RunFrame(0.01f);
	};
	Compare("use 10,000 pooled elements (peer: copy and destroy them)", useAll, makeAll);
}
