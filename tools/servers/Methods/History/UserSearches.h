#pragma once

#include <QVariant>

#include <map>

// The saved searches of each account, by auth token.
struct UserSearches
{
    std::map<QString, QVariantList> byAccount;
};
