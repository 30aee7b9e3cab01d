/*
 * Declares the reporting functions of the confirmation screen and the category name under which
 * its Google Analytics events are filed.
 */
#pragma once

#include <QVariantMap>

class RZCompletedResvana;

inline const QString confirmationCategory = QStringLiteral("Resvana confirmation");

void trackConfirmationEvent(const QString &action);
// Adds the reservation's number and city.
void logConfirmationEvent(const QString &event, const RZCompletedResvana &resvana, const QVariantMap &data = {});

void trackConfirmationWillAppear(const RZCompletedResvana &resvana);
void trackConfirmationDidAppear(const RZCompletedResvana &resvana);
