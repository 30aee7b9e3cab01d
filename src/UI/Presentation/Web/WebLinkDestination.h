#pragma once

class QUrl;

// Where a link tapped in a web page opens.
enum class WebLinkDestination {
    Page, // in the web view
    Mail,
    System, // in the store or the browser
    Nowhere,
};

WebLinkDestination destinationOfWebLink(const QUrl &link);
