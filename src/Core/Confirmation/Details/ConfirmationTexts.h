#pragma once

#include <QMap>
#include <QString>

class RZCompletedResvana;

// What a confirmation says about a reservation, on the screen and on paper. A text is empty if it doesn't apply.

// For a home that has just been reserved.
QString homeGreeting(const RZCompletedResvana &resvana);
// Cancelled, missed or past.
QString statusText(const RZCompletedResvana &resvana);
QString confirmedOnText(const RZCompletedResvana &resvana);

// Both add the property's own script where the user may have to show it to someone.
QString propertyNameText(const RZCompletedResvana &resvana);
QString propertyAddressText(const RZCompletedResvana &resvana);

// The nights and, on a second line, the rooms.
QString nightsAndRoomsText(const RZCompletedResvana &resvana);

// Where and how to collect a home's key. Counts as an exposure to its experiment.
QString arrivalInformationText(const RZCompletedResvana &resvana);
// May contain <strong>. Leaves out what the arrival information and the payment details already say.
QString importantInformationText(const RZCompletedResvana &resvana);
// A home's own sentences about payment, which follow the text about the card guarantee.
QString cardGuaranteeNote(const RZCompletedResvana &resvana);
void trackPaymentDetailsShown(const RZCompletedResvana &resvana);

// The texts by title.
QMap<QString, QString> resvanaPoliciesForResvana(const RZCompletedResvana &resvana);
// The start of all texts, followed by "...".
QString policiesPreview(const QMap<QString, QString> &policies);
