#pragma once

#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Foundation/Singletons.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/ThanksForSubmittingViewController.h"

#include <map>
#include <optional>

struct PropertyPostContent
{
    QString text;
    std::optional<int> rating; // from 0 to 4
};

// What was written in composers that another screen has replaced, for example one that a link opened. A composer starts
// with it when it is opened again.
class UnsentPosts
{
public:
    struct Key
    {
        qint64 hotelID;
        ThanksForSubmittingKind kind;

        auto operator<=>(const Key &) const = default;
    };

    static UnsentPosts &shared() { return singleton<UnsentPosts>(); }

    PropertyPostContent &operator[](const Key &key) { return posts_[key]; }
    void remove(const Key &key) { posts_.erase(key); }

private:
    std::map<Key, PropertyPostContent> posts_;
    Subscription sessionEnd_ = AccountSession::onEnd([this](auto) { posts_.clear(); });
};
