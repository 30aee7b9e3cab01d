#pragma once

#include "Platform/Foundation/Error.h"

// The ID that lets the server recognize a repeated submission. After a timeout or a lost response the reservation may
// exist, so the ID stays until the server has clearly accepted or refused it.
class ResvanaRequestID
{
public:
    const QString &current();
    void requestDidComplete(const Error &error);

private:
    QString id_;
};
