/*
 * Checks how the presenter turns mission signals into a radio message, a spoken sound and the
 * shown name of the mission. The fixture fills a small message database, starts the presenter on
 * the signal bus of an engine and collects radio messages and names in Heard, in the order in
 * which they come. The tests fire signals and let frames pass, since the name waits for the radio
 * message where there is one. The last test goes to the database directly and checks its errors.
 */
#include "base/container/Container.h"
#include "base/Errors.h"
#include "base/random/RandomServiceProvider.h"
#include "engine/Engine.h"
#include "game/missions/MissionMessageConfigurations.h"
#include "game/missions/messages/MissionMessagePresenter.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/MissionMessageSignals.h"
#include "tests/game/HeardSounds.h"
#include "tests/game/missions/AnyMission.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

// A mission with a narrative that a test can fill, and with a switch for whether it is told at the
// start. The narrative is a member, so the pointer handed out is good only as long as the mission
// lives.
struct ToldMission final : AnyMission
{
	bool ShowMissionNarrativeOnStart() const override { return IsToldOnStart; }
	const IMissionNarrativeConfig* StartMissionNarrative() const override { return &Narrative; }

	MessageMissionNarrativeConfig Narrative;
	bool IsToldOnStart = true;
};

struct MissionMessagesTest : testing::Test
{
	MissionMessagesTest()
	{
		for (const char* id : {"Hello", "First", "Second"})
			Add(id);
		// The category holds a single message, so a random pick from it can only be Hello and the
		// tests can name it.
		MessageCategoryData& greetings = Messages.CategoryDatabase.Add({});
		greetings.CategoryId = MessageCategoryId("Greetings");
		greetings.Messages.Add(MessageId("Hello"));
		Signals.DeclareOptional<ShowMissionMessageSignal>();
		Signals.DeclareOptional<ShowMissionNarrativeSignal>();
		Signals.DeclareOptional<CampaignStateChangedSignal>();
		Signals.DeclareOptional<WalkieTalkieMessageSignal>();
		Signals.DeclareOptional<ShowMissionInJournalSignal>();
		_radio = Signals.Subscribe<WalkieTalkieMessageSignal>([this](const WalkieTalkieMessageSignal& signal) {
			Heard.emplace_back(signal.Message.View());
		});
		_journal = Signals.Subscribe<ShowMissionInJournalSignal>([this](const ShowMissionInJournalSignal& signal) {
			Heard.emplace_back(signal.Name.View());
		});
		// The presenter is built last, when the messages are there and the signals are declared.
		Presenter.emplace(Signals, Messages);
	}

	// One id serves as key, text and sound: Hello is shown as Hello and spoken as HelloSpoken.
	void Add(const char* id)
	{
		MessageData& message = Messages.MessagesDatabase.Add({});
		message.Id = MessageId(id);
		message.Message = LocalizationId(id);
		message.AudioKey = SoundKey(std::string(id) + "Spoken");
	}

	// The name is the id of a message too, so it has to be one of those added above. Without radio
	// the narrative has no category to pick a message from.
	static std::shared_ptr<ToldMission> Mission(const char* name, bool hasRadio = true)
	{
		auto mission = std::make_shared<ToldMission>();
		mission->Narrative.MissionNameId = MessageId(name);
		if (hasRadio)
			mission->Narrative.MessageCategorySet.Add(MessageCategoryId("Greetings"));
		return mission;
	}

	Engine Run;
	SignalBus& Signals = Run.Services().Signals();
	MissionMessageConfigurations Messages;
	std::optional<MissionMessagePresenter> Presenter;
	std::vector<std::string> Heard;

private:
	Subscription _radio;
	Subscription _journal;
};

} // namespace

TEST_F(MissionMessagesTest, VoiceAndNameFollowTheMessage)
{
	const HeardSounds sounds;
	Signals.Fire(ShowMissionMessageSignal{Mission("First")});
	// After 7.9 seconds only the radio message has come; the 0.3 seconds that follow bring the
	// name and the voice. The wait therefore ends between 7.9 and 8.2 seconds.
	Run.Frames(79, 0.1f);
	EXPECT_THAT(Heard, ElementsAre("Hello"));
	EXPECT_THAT(sounds.Keys, ElementsAre());
	Run.Frames(3, 0.1f);
	EXPECT_THAT(Heard, ElementsAre("Hello", "First"));
	EXPECT_THAT(sounds.Keys, ElementsAre("HelloSpoken"));

	Signals.Fire(ShowMissionMessageSignal{Mission("Second", false)});
	EXPECT_THAT(Heard, ElementsAre("Hello", "First", "Second")) << "at once where nobody speaks";
}

TEST_F(MissionMessagesTest, TheNextMissionCutsTheOneBeforeShort)
{
	Signals.Fire(ShowMissionMessageSignal{Mission("First")});
	Run.Frames(30, 0.1f);
	// Three seconds in, First is still waiting for its name. The end of the battle drops it, so
	// the list below has two greetings but only the name of Second.
	Signals.Fire(CampaignStateChangedSignal{BattleLoopState::Ended});
	Signals.Fire(ShowMissionMessageSignal{Mission("Second")});
	Run.Frames(100, 0.1f);
	EXPECT_THAT(Heard, ElementsAre("Hello", "Hello", "Second"));

	Signals.Fire(ShowMissionMessageSignal{Mission("First")});
	// A started battle cuts it short as well: the greeting makes the fourth entry, and the name
	// First never follows.
	Signals.Fire(CampaignStateChangedSignal{BattleLoopState::Started});
	Run.Frames(100, 0.1f);
	EXPECT_EQ(Heard.size(), 4u);
}

TEST_F(MissionMessagesTest, APhaseTellsWhatTheStartDoesNot)
{
	const std::shared_ptr<ToldMission> quiet = Mission("First", false);
	quiet->IsToldOnStart = false;
	Signals.Fire(ShowMissionMessageSignal{quiet});
	EXPECT_THAT(Heard, ElementsAre());
	// This signal shows the name although the mission says that it is not told on start.
	Signals.Fire(ShowMissionNarrativeSignal{quiet});
	EXPECT_THAT(Heard, ElementsAre("First"));
}

TEST_F(MissionMessagesTest, WhatIsMissingIsNamed)
{
	auto errorOf = [](auto act) -> std::string {
		try
		{
			act();
		}
		catch (const ArgumentNullException& error)
		{
			return error.what();
		}
		// An empty text means that nothing was thrown, and then the expected part is not found in
		// it. Exceptions of other types are not caught here.
		return "";
	};
	IRandomService& random = *RandomServiceProvider::GetDefault();
	EXPECT_THAT(errorOf([&] { Messages.GetMessage(MessageId("Third")); }), testing::HasSubstr("Mission message with Id:Third"));
	EXPECT_THAT(errorOf([&] { Messages.GetRandom(MessageCategoryId("Jokes"), random); }),
		testing::HasSubstr("Category message with Id:Jokes"));
	// This category exists but has no messages, so the error is about the message and not about
	// the category.
	Messages.CategoryDatabase.Add({}).CategoryId = MessageCategoryId("Silence");
	EXPECT_THAT(errorOf([&] { Messages.GetRandom(MessageCategoryId("Silence"), random); }), testing::HasSubstr("messageId"));
}
