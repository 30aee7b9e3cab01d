#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"

struct ResvanasListSection
{
    QString title;
    CompletedResvanas resvanas;
};

// Current, upcoming, past and cancelled stays, each sorted. Empty sections are left out.
std::vector<ResvanasListSection> sectionsForResvanas(const CompletedResvanas &resvanas);
