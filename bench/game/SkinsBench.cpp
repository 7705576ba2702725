/*
 * Measures animated skins without the units that would wear them: one made and destroyed, 50 at
 * rest and 50 in motion. Every figure contains a whole frame of the started game, so the first one
 * is what the others are to be read against.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/ids/CharacterSkinId.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Scenes.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitFactory.h"
#include "game/units/Skin.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"

#include <cmath>
#include <vector>

using namespace rooftop;

// Beside the street itself: nobody has a body here.
BENCH(Skins)
{
	Engine engine;
	Log::Current().KeepLines();
	StartGame(engine);
	RunToLogin(engine);
	VisitScene(engine, "Street");
	Measure("a frame of the started game", [&] { engine.Frames(1); });

	auto& factory = engine.Services().Resolve<IUnitAnimatorFactory>();
	const auto thug = Assets::Current().Get<UnitPreset>("Thug")->Skin;
	SceneObject& street = Scenes::Current().Create("Street");
	Measure("a skin is made and goes", [&] {
		factory.CreateUnitAnimator(*thug, street, {}).Skin().Transform()->Destroy();
		// Part of the count, so that work which the making and the destroying leave to the next
		// frame is included.
		engine.Frames(1);
	});

	std::vector<IUnitAnimator*> skins;
	for (int i = 0; i < 50; ++i)
		skins.push_back(&factory.CreateUnitAnimator(*thug, street, {}));
	engine.Frames(60);
	Measure("a frame with 50 resting skins", [&] { engine.Frames(1); });

	int frame = 0;
	// Set once, as it holds until it is changed; speed and direction are given anew in each frame
	// below.
	for (IUnitAnimator* skin : skins)
		skin->SetAnimatorBool(UnitAnimatorUtility::IsRun, true);
	Measure("a frame with 50 that run, and strike once a second", [&] {
		++frame;
		for (std::size_t i = 0; i < skins.size(); ++i)
		{
			// The speed swings between 0.5 and 1.5, so that the animators never get a constant
			// value to work with.
			skins[i]->SetMovementSpeed(1 + 0.5f * std::sin(0.1f * static_cast<float>(frame)));
			skins[i]->SetMovementDirection({0, 1});
			// Spreads the strikes: in frame 57 it is the turn of i = 3, as 57 + 3 = 60. With 50
			// skins and 60 turns at most one strikes in a frame, and i % 3 varies the combo.
			if ((frame + i) % 60 == 0)
				skins[i]->SetTrigger("Combo", static_cast<int>(i) % 3);
		}
		engine.Frames(1);
	});
}
