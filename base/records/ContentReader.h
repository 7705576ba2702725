#pragma once

#include "base/records/ContentLink.h"
#include "base/records/JsonPlace.h"

#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <vector>

namespace rooftop {

// Reads what people write, the files of content/. Comments are allowed and enumerations may stand by name. A
// member that is absent keeps its default. Whatever doesn't fit is an error, and reading goes on, so that the
// errors of all files come at once, each with file, line and member.
//
//     ContentReader reader;
//     reader.Read("content/scenes/City.json", text, city);
//     for (const ContentLink& link : reader.TakeLinks())
//         if (!Resolve(link))
//             reader.AddError(link, "There is no object " + link.Name + ".");
//     reader.ThrowErrors();
class ContentReader
{
public:
	ContentReader();
	~ContentReader();
	ContentReader(const ContentReader&) = delete;

	// Fills a record or any other described value, which must stay where it is until its links are set and
	// its errors are told. Several files may fill one record. An asset may be named by a text or be written
	// in place.
	template<class T>
	void Read(std::string file, std::string text, T& value)
	{
		Read(std::move(file), std::move(text), *DescriptionOf<T>(), &value);
	}
	void Read(std::string file, std::string text, const Description& type, void* value);

	// What was read since the last call and still has to be set, in the order of the document.
	std::vector<ContentLink> TakeLinks();

	// Says that the record began as a copy of the other one. What both have wrong is then told only of the original.
	void TakeOver(const void* record, const void* original) { _originals[record] = original; }

	// Whether a file names this member of a component, or it has its default.
	bool IsNamed(const void* member) const { return _named.contains(member); }

	// A finding of whoever checks content further, about any record or member that was read.
	template<class T>
	void AddError(const T& value, std::string_view message)
	{
		AddError(*DescriptionOf<T>(), &value, message);
	}
	void AddError(const ContentLink& link, std::string_view message) { AddError(*link.Type, link.Member, message); }
	void AddError(const Description& type, const void* value, std::string_view message) { Add(type, value, message, false); }

	// Adds an error that the game can't go on with: a check that finds it stops the load.
	template<class T>
	void Refuse(const T& value, std::string_view message)
	{
		Refuse(*DescriptionOf<T>(), &value, message);
	}
	void Refuse(const ContentLink& link, std::string_view message) { Refuse(*link.Type, link.Member, message); }
	void Refuse(const Description& type, const void* value, std::string_view message) { Add(type, value, message, true); }

	// Whether there is such an error, or a file says something that can't be read.
	bool IsRefused() const;

	// Whether all files could be read to their ends. Of the others nobody knows what they hold.
	bool IsWhole() const;

	// Answers where a value stands, such as "content/Heroes.json:12", for messages that lead to a second place. It is empty for
	// values that were not read here.
	template<class T>
	std::string PlaceOf(const T& value) const
	{
		return PlaceOf(*DescriptionOf<T>(), &value);
	}
	std::string PlaceOf(const Description& type, const void* value) const;

	// "content/Heroes.json:12: CharacterSet[3].Level: ...": first what can't be read, since other errors may come of it, then the
	// rest, both in the order of the files and their lines.
	std::vector<std::string> Errors() const;

	// One SerializationException that lists all errors, if there are any. Each line begins with "Error: ", or with "Warning: "
	// if the game could go on with it.
	void ThrowErrors() const;

private:
	struct File;
	struct Place
	{
		ContentReader::File* File = nullptr;
		JsonPlace Inside;
		bool IsWritten = false; // false where the file doesn't name the value, and this is where it could stand
	};
	struct Finding
	{
		std::string Text;
		bool IsRefused;
	};
	Place Find(const Description& type, const void* value) const;
	void Add(const Description& type, const void* value, std::string_view message, bool isRefused);
	void MarkRefused(const void* value);
	std::vector<Finding> Findings() const;
	bool HasError(const void* record, std::string_view text) const;

	std::vector<std::unique_ptr<File>> _files;
	std::vector<ContentLink> _links;
	std::unordered_set<const void*> _named;
	std::unordered_set<const void*> _complaints;             // the values that have one already
	std::unordered_map<const void*, const void*> _originals; // of each record that is a copy
};

} // namespace rooftop
