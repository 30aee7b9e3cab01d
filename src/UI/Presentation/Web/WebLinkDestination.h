#pragma once

class QUrl;

// Where a link that was tapped on a page leads.
enum class WebLinkDestination {
    Page, // goes on in the application
    Mail,
    System, // leaves the application, for the store or the browser
    Nowhere,
};

WebLinkDestination destinationOfWebLink(const QUrl &link);
