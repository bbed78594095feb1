"""What lies beside the road, seen from above, one module for each district. The road is below every drawing."""
