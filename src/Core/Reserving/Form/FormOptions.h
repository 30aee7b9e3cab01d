#pragma once

#include <QString>

class Hotel;
class Resvana;

// Which optional questions the reservation forms ask. Main thread only.

bool asksForArrivalTime(const Hotel &hotel);
// The user writes in another script, which the property may be unable to read.
bool asksForLatinNames(const Hotel &hotel);
bool offersInvoice(const Resvana &stay);
bool offersPreTripEmail(const Resvana &stay);
// A partner's programme gives points for this stay, and the form asks for the member's number.
bool asksForBonusNumber(const Resvana &stay);
// An empty number also clears the partner.
void setBonusNumber(Resvana &stay, const QString &number);

// Tells a user of the business tool whether the company will see this reservation. Empty for other users.
QString travelPurposeDisclaimerTitle(const Resvana &stay);
