#pragma once

#include "UI/Navigation/Router.h"

#include <QUrl>

// The web form for a review, presented with a cancel button. It closes when it is submitted or cancelled.
struct ReviewFormRoute
{
    QString invitationID;
    QUrl url = {}; // if the reservation has one; else it follows from the invitation
    std::function<void(bool submitted)> completion = {};
};
