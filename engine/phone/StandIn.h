#pragma once

#include "base/Context.h"
#include "base/records/Describe.h"
#include "base/text/Format.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"

#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace rooftop {

// What all stand-ins for the phone's services share. They note what they are asked and answer as they are told to:
//
//     auto& review = InAppReviewStandIn::Current();
//     review.Fails = true;
//     ...
//     EXPECT_EQ(review.Asked.back(), "Request");
//
// As on a phone, no answer comes within the call. It comes through the frame loop, even if nobody waits any more.
class StandIn
{
public:
	StandIn() = default;
	StandIn(const StandIn&) = delete;

	// The latest requests, each with what it was about.
	std::vector<std::string> Asked;

	// How long an answer takes in real seconds: at least a frame, with infinity for ever.
	double Delay = 0;
	bool Fails = false;

protected:
	~StandIn() = default;

	template<class... Arguments>
	void Note(std::string_view request, const Arguments&... arguments)
	{
		constexpr std::size_t Kept = 1000; // a long session mustn't fill the memory
		if (Asked.size() == Kept)
			Asked.erase(Asked.begin(), Asked.begin() + Kept / 2);
		if constexpr (sizeof...(arguments) == 0)
			Asked.emplace_back(request);
		else
			Asked.push_back(Format(request, arguments...));
	}

	// Calls `answer` when its time has come; the task brings what it returns.
	template<class Answer>
	auto AnswerLater(Answer answer)
	{
		return _flows.Start(Wait<std::invoke_result_t<Answer>>(std::move(answer)));
	}

	// For requests that throw when they fail.
	void ThrowIfFails() const;

	// What the stand-in noted in the preferences, in this run or an earlier one. Damaged notes count as none.
	template<class T>
	static T ReadNotes(std::string_view key)
	{
		T notes = Empty;
		return ReadNotes(key, *DescriptionOf<T>(), &notes) ? notes : T(Empty);
	}

	Flows _flows;

private:
	static bool ReadNotes(std::string_view key, const Description& type, void* notes);

	template<class Result, class Answer>
	Flow<Result> Wait(Answer answer)
	{
		co_await RealSeconds(Delay);
		co_return answer();
	}
};

} // namespace rooftop
