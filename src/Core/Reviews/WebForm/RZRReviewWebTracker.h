#pragma once

struct URLRequest;

// Tracks how the web review form is used. It never reports what the user wrote.
class RZRReviewWebTracker
{
public:
    static void trackFormOpened();
    // For the request that posts the form.
    static void trackRequest(const URLRequest &request);
    static void trackReviewSubmitted();
};
