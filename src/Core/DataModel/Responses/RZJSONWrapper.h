#pragma once

#include "Platform/Foundation/Fields.h"

template <class T>
using RZJSONList = std::vector<std::shared_ptr<const T>>;

// A server's answer, or a part of one, that was read into typed members. A new answer is a struct with its members and
// their table, named as the server names them; the kind of each member says how it is read. What the server leaves out,
// or sends as another kind, reads as nothing, 0 or false: only what the table requires makes an answer unusable.
//
//     const auto availability = RZJSONWrapper::fromJSON<RZJSONHotelAvailability>(json);
class RZJSONWrapper : public Object
{
public:
    // Null when it is unusable, or no dictionary.
    template <std::derived_from<RZJSONWrapper> T>
    static std::shared_ptr<const T> fromJSON(const QVariant &json)
    {
        auto wrapper = std::make_shared<T>();
        return wrapper->fillFromJSON(json) ? wrapper : nullptr;
    }

    // The usable ones of a list, or of a single dictionary. Nothing when there is no list, or none in it is usable.
    template <std::derived_from<RZJSONWrapper> T>
    static std::optional<RZJSONList<T>> fromJSONArray(const QVariant &json)
    {
        const std::optional<QVariantList> elements = elementsOfJSON(json);
        if (!elements)
            return std::nullopt;
        RZJSONList<T> wrappers;
        for (const QVariant &element : *elements) {
            if (auto wrapper = fromJSON<T>(element))
                wrappers.push_back(std::move(wrapper));
        }
        const bool allFailed = wrappers.empty() && !elements->isEmpty();
        return allFailed ? std::nullopt : std::optional(std::move(wrappers));
    }

    bool fillFromJSON(const QVariant &json);
    // What reads back as the same answer.
    QVariantMap asDictionary() const;

protected:
    virtual bool fillFromDictionary(const QVariantMap &json);

private:
    static std::optional<QVariantList> elementsOfJSON(const QVariant &json);
};
