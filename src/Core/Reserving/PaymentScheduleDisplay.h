#pragma once

class Hotel;
class Resvana;

// Whether each payment of a schedule is shown with its details, instead of a summary.
bool mustShowPaymentScheduleAsPaymentDetails(const Hotel &hotel);
// The phone's form always shows the details for properties that are paid through us.
bool mustShowPaymentDetailsInPhoneForm(const Resvana &stay);
