#pragma once

#include <QDateTime>
#include <QString>

#include <memory>

class Hotel;

// What others know about a property and the user, which plug themselves in. Before that, the user has seen nothing and
// takes part in nothing. Main thread.
class HotelsOfUser
{
public:
    virtual ~HotelsOfUser() = default;

    // Invalid when the user hasn't seen the property's page.
    virtual QDateTime lastViewed(const Hotel &) const { return {}; }
    // What a stay there earns with a partner whose programme the user takes part in.
    virtual QString bonusString(const Hotel &) const { return {}; }

    static void plugIn(std::shared_ptr<const HotelsOfUser> hotels);
    static const HotelsOfUser &current();
};
