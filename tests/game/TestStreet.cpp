#include "tests/game/TestStreet.h"

#include "base/Log.h"
#include "studio/effects/EffectsPoolsManger.h"

namespace rooftop {

TestStreet::TestStreet()
{
	Engine.Services().Bind<EffectsPoolsManger>().Single();
	World.Load("Street");
	Engine.Frames(1);
}

TEST_F(TestStreet, HasAllThatIsAskedFor)
{
	const std::vector<LogLine>& logged = Log::Current().KeepLines();
	World.Load("Street");
	Engine.Frames(1);
	for (const LogLine& line : logged)
		ADD_FAILURE() << line.Message << " " << line.About;
}

} // namespace rooftop
