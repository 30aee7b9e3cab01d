#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

// Localized texts for review scores.

// "Superb"
QString judgementStringForScore(double score);
QString judgementString(const Hotel &hotel);
QString businessJudgementString(const Hotel &hotel); // of business travellers
// Replaces the server's words, which are in the language of the search.
void translateJudgements(Hotel &hotel);
// "Superb, 9.1"
QString reviewString(const Hotel &hotel);
QString businessReviewString(const Hotel &hotel);
// "8", "8.3"
QString shortScoreString(double score);
QString reviewScoreString(const Hotel &hotel);
// "Score: 6.2"; the word goes with good scores only.
QString ratedScoreString(const Hotel &hotel);
QString ratedScoreOrJudgementString(const Hotel &hotel);
QString seeAllXReviewsString(const Hotel &hotel);

// A score from too few reviews isn't meaningful.
bool hasEnoughReviews(const Hotel &hotel);
bool hasEnoughBusinessReviews(const Hotel &hotel);
