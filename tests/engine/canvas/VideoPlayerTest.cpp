/*
 * Checks a video player with clips of 10 pictures a second, so that a frame of 0.1 seconds is one
 * picture. The fixture stops the game's time, and the player must go on by real time. After Play
 * one frame goes by to get ready before the pictures move.
 */
#include "tests/engine/canvas/CanvasTest.h"

#include "engine/canvas/VideoPlayer.h"

using namespace rooftop;

namespace {

struct VideoPlayerTest : CanvasTest
{
	VideoPlayerTest() : Player(Add<VideoPlayer>("Video", &Hud->Object(), {160, 90}))
	{
		Player.Clip = MakeClip(1);
		FrameLoop::Current().Time().SetTimeScale(0);
	}

	static std::shared_ptr<const VideoClip> MakeClip(float length)
	{
		auto clip = std::make_shared<VideoClip>();
		clip->Length = length;
		clip->FramesPerSecond = 10;
		return clip;
	}

	void Frames(int count)
	{
		while (count-- > 0)
			Frame();
	}

	VideoPlayer& Player;
};

} // namespace

TEST_F(VideoPlayerTest, GoesOnThoughTheGamesTimeStandsStill)
{
	Player.Play();
	Frame();
	EXPECT_EQ(Player.Frame(), -1) << "it gets ready";
	Frames(3);
	EXPECT_EQ(Player.Frame(), 3);
}

TEST_F(VideoPlayerTest, AnotherFilmFollowsAtTheEnd)
{
	std::vector<std::shared_ptr<const VideoClip>> films = {MakeClip(0.3f), MakeClip(0.5f)};
	std::vector<int> ends;
	std::size_t next = 0;
	auto loops = Player.OnLoopPoint.Subscribe([&] {
		ends.push_back(Player.Frame());
		// The clip is changed and started from inside the player's own report of the end.
		Player.Clip = films[next++ % films.size()];
		Player.Play();
	});
	Player.IsLooping = true;
	Player.Play();
	Frames(30);
	// Films of 1, 0.3, 0.5 and 0.3 seconds take 2.1 of the 3 seconds, which leaves time for
	// getting ready in between.
	EXPECT_GE(ends.size(), 4u);
	EXPECT_TRUE(Player.IsPlaying());
}

TEST_F(VideoPlayerTest, ItStopsAtTheEndUnlessItLoops)
{
	Player.Play();
	Frames(15);
	EXPECT_FALSE(Player.IsPlaying());
	Player.Play();
	Frame();
	EXPECT_TRUE(Player.IsPlaying()) << "from the start";
	Player.Clip = MakeClip(2);
	Frame();
	EXPECT_FALSE(Player.IsPlaying()) << "another one doesn't play by itself";
}
