#pragma once

class RZCompletedResvana;

// Members can ask for a mail that prepares their own business trip; see requestPretripEmail().
bool canRequestPreTripEmail(const RZCompletedResvana &resvana);
