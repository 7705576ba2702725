#include "studio/notifications/NotificationManager.h"

#include "engine/assets/Assets.h"
#include "engine/localisation/Localization.h"
#include "engine/phone/LocalNotificationsStandIn.h"
#include "engine/preferences/Preferences.h"
#include "studio/notifications/NotificationsSender.h"
#include "tests/studio/RunsFixture.h"

using testing::ElementsAre;
using testing::Field;
using testing::IsEmpty;

namespace rooftop {

class NeverNeeded : public INotificationCondition
{
public:
	bool Holds() const override { return false; }
	DESCRIBED(NeverNeeded)
};
DESCRIBE_DERIVED(NeverNeeded, INotificationCondition)

class AtMidnight : public INotificationTime
{
public:
	// The midnight that ends today, so its date is already tomorrow's.
	DateTime Get() const override { return DateTime::Now().Date() + Duration::FromDays(1); }
	DESCRIBED(AtMidnight)
};
DESCRIBE_DERIVED(AtMidnight, INotificationTime)

namespace {

template<class Condition>
std::shared_ptr<const Notification> NotificationWhen()
{
	auto notification = std::make_shared<Notification>();
	notification->IsNeedEvent = Owned<Condition>(New);
	return notification;
}

// Texts and titles are filled in step, so the same index in both lists belongs to one phrase. The
// title's term is the text's with "/Title" added, which Planned relies on. Passing nullptr for the
// notification leaves the entry without a condition to ask.
template<class Container = NotificationContainer>
Container Phrases(std::vector<std::string> terms,
	std::shared_ptr<const Notification> when = NotificationWhen<AlwaysNeeded>())
{
	Container container;
	container.Notification = std::move(when);
	for (const std::string& term : terms)
	{
		container.Frases.Add(LocalizedString(LocalizationId(term)));
		container.Titles.Add(LocalizedString(LocalizationId(term + "/Title")));
	}
	return container;
}

class NotificationsTest : public RunsFixture
{
protected:
	NotificationsTest()
	{
		Localization::Texts texts;
		// "Untitled" has a text but no title on purpose, for the test of incomplete phrases.
		for (const char* term : {"Thugs", "Heroes", "Thugs/Title", "Heroes/Title", "Untitled"})
			texts[LocalizationId(term)] = term;
		Localization::Current().SetTexts("English", texts);
		Manager = Scenes::Current().Create("Notifications").Add<NotificationManager>();
	}

	// Replaces the whole plan: tests call this repeatedly and compare the full list, so nothing of
	// an earlier plan may remain.
	void Plan(List<NotificationDay> days)
	{
		Manager->Db = std::make_shared<NotificationDatabse>(NotificationDatabse{std::move(days)});
		NotificationManager::Restart();
	}

	// "3 19:00 Thugs": days from today, time, content.
	std::vector<std::string> Planned() const
	{
		std::vector<std::string> planned;
		for (const LocalNotification& notification : LocalNotificationsStandIn::Current().Scheduled)
		{
			// Counts changes of date, not spans of 24 hours: from 23:40 to 19:00 the next evening
			// is one day.
			const int days = (notification.Time.Date() - DateTime::Now().Date()).Days();
			planned.push_back(Format("{0} {1:00}:{2:00} {3}", days, notification.Time.Hour(),
				notification.Time.Minute(), notification.Content));
			EXPECT_EQ(notification.Title, notification.Content + "/Title");
			EXPECT_EQ(notification.Key, notification.Title);
		}
		return planned;
	}

	Ref<NotificationManager> Manager;
};

} // namespace

TEST_F(NotificationsTest, ComeAtAnHourWhenPeopleAreAwake)
{
	struct Case
	{
		int Hour;
		int Minute;
		std::vector<std::string> Planned;
	};
	for (const auto& [hour, minute, planned] : {
		// Today's entry comes three hours from now, 14:20 to 17:20, and later days keep the
		// present time of day. At 21:30 three hours lead past midnight, so today's is dropped. At
		// 23:40 and at 3:00 the time of day itself is in the night, and later days move to 19:00.
		Case{14, 20, {"0 17:20 Thugs", "1 14:20 Thugs", "2 14:20 Thugs"}},
		Case{12, 0, {"0 15:00 Thugs", "1 12:00 Thugs", "2 12:00 Thugs"}},
		Case{21, 30, {"1 21:30 Thugs", "2 21:30 Thugs"}},
		Case{23, 40, {"1 19:00 Thugs", "2 19:00 Thugs"}},
		Case{3, 0, {"1 19:00 Thugs", "2 19:00 Thugs"}}})
	{
		SetNow(DateTime(2026, 3, 2, hour, minute, 0, DateTimeKind::Universal));
		Plan({{0, {Phrases({"Thugs"})}}, {1, {Phrases({"Thugs"})}}, {2, {Phrases({"Thugs"})}}});
		EXPECT_EQ(Planned(), planned) << hour << ":" << minute;
	}
}

TEST_F(NotificationsTest, ThePlayerSwitchesThemOffAndOn)
{
	Plan({{1, {Phrases({"Thugs"})}}});
	EXPECT_TRUE(NotificationManager::AllowSendNotifications());
	Manager->SetAllowSendNotifications(false);
	// The default of 7 tells a stored 0 from a value that was not written.
	EXPECT_EQ(Preferences::Current().Plain.GetInt("AllowSendNotifications", 7), 0);
	EXPECT_THAT(Planned(), IsEmpty());
	// A restart must not bring the plan back while the switch is off.
	NotificationManager::Restart();
	EXPECT_THAT(Planned(), IsEmpty());
	// Switching on plans again by itself, with no restart in between.
	Manager->SetAllowSendNotifications(true);
	EXPECT_THAT(Planned(), ElementsAre("1 12:00 Thugs"));
}

TEST_F(NotificationsTest, OnlyWhatIsNeededAndHasTextsIsPlanned)
{
	const auto never = NotificationWhen<NeverNeeded>();
	// A day gets one notification, the first that qualifies: on day 1 that is "Heroes", and the
	// "Thugs" after it is passed over. The other days fail one after another for a refused or
	// absent condition, a missing title, no phrases and no entries.
	Plan({
		{1, {Phrases({"Thugs"}, never), Phrases({"Heroes"}), Phrases({"Thugs"})}},
		{2, {Phrases({"Thugs"}, never), Phrases({"Thugs"}, nullptr)}},
		{3, {Phrases({"Untitled"})}},
		{4, {Phrases({})}},
		{5, {}},
	});
	EXPECT_THAT(Planned(), ElementsAre("1 12:00 Heroes"));
}

TEST_F(NotificationsTest, TheFirstDaysPhraseIsSeldomRepeated)
{
	Plan({{1, {Phrases({"Thugs"})}}, {2, {Phrases({"Thugs"})}}});
	EXPECT_THAT(Planned(), ElementsAre("1 12:00 Thugs", "2 12:00 Thugs")) << "where there is no other";

	// Two phrases drawn evenly would match in about 100 of 200 plans. A limit of 20 leaves room
	// for chance and still shows that repeats are avoided.
	int repeated = 0;
	for (int i = 0; i < 200; ++i)
	{
		Plan({{1, {Phrases({"Thugs", "Heroes"})}}, {2, {Phrases({"Thugs", "Heroes"})}}});
		const auto& planned = LocalNotificationsStandIn::Current().Scheduled;
		repeated += planned[0].Content == planned[1].Content;
	}
	EXPECT_LT(repeated, 20);
}

TEST_F(NotificationsTest, ASenderAddsMomentsOfItsOwn)
{
	auto& sender = Manager->Object().Add<NotificationsSender>();
	auto atMidnight = Phrases<NotificationWithTime>({"Heroes"});
	// A moment from the sender is kept as given: midnight isn't moved to a waking hour. The second
	// entry has no ScheduleTime and isn't planned.
	atMidnight.ScheduleTime = Owned<AtMidnight>(New);
	sender.Notifications.Add(std::move(atMidnight));
	sender.Notifications.Add(Phrases<NotificationWithTime>({"Thugs"}));
	// Has to be set before Plan, whose restart collects the sender's entries.
	Manager->Sender = sender;
	Plan({{1, {Phrases({"Thugs"})}}});
	EXPECT_THAT(Planned(), ElementsAre("1 00:00 Heroes", "1 12:00 Thugs"));
}

TEST_F(NotificationsTest, TheWeekendBeginsOnSaturday)
{
	// Day, hour, and days left until Saturday at 18:00. On Saturday the 7th, 17:00 still counts as
	// before it, while at 18:00 the answer moves a full week on.
	const std::array<int, 3> cases[] = {{2, 9, 5}, {6, 23, 1}, {7, 17, 0}, {7, 18, 7}, {8, 9, 6}}; // the 2nd is a Monday
	for (const auto& [day, hour, daysLeft] : cases)
	{
		SetNow(DateTime(2026, 3, day, hour, 0, 0, DateTimeKind::Universal));
		EXPECT_EQ(AtTheWeekend().Get(), DateTime::Now().Date() + Duration::FromDays(daysLeft) + Duration::FromHours(18)) << day;
	}
}

TEST_F(NotificationsTest, TheGameRemindsInEveryLanguage)
{
	Assets::Current().Load("content/localisation");
	Assets::Current().Load("content/notifications");
	// Db is set directly and nothing here calls Restart, so the manager has to plan by itself.
	Manager->Db = Assets::Current().Get<NotificationDatabse>("Reminders");
	Pass(0.1);
	for (const char* language : {"English", "French", "Indonesian", "Portuguese", "Russian", "Spanish"})
	{
		Localization::Current().SetCurrentLanguage(language);
		// Phrases without a text or title are dropped, so a gap in a translation can show up as
		// fewer than four.
		EXPECT_EQ(LocalNotificationsStandIn::Current().Scheduled.size(), 4) << language;
	}
	Scenes::Current().Load("Roof");
	Pass(0.5);
	EXPECT_TRUE(NotificationManager::Instance()) << "it survives the change of scenes";
}

} // namespace rooftop
