#pragma once

#include "Core/Support/Identity/AccountSession.h"

#include <map>

// What the user has written without sending it, until they sign out or another user signs in. A form starts with it
// when it is opened again, for example after a link has replaced its screen.
template <class Key, class Text>
class UnsentTexts
{
public:
    Text &operator[](const Key &key) { return texts_[key]; }
    void remove(const Key &key) { texts_.erase(key); }

private:
    std::map<Key, Text> texts_;
    Subscription userChange_ = AccountSession::onUserChange([this] { texts_.clear(); });
};
